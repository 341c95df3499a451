using Engine;

namespace Game;

/// <summary>The three skill buttons of a battle, their cooldowns, and what each hunter's skill does.</summary>
public sealed class skill_manager : SceneScript
{
    public static bool heal_2_man_bool;              // a strong healer reaches the two most wounded
    public static bool skill_ing_continue_bool;      // entered on foot: cooldowns go on
    public static int friend_come_skill_set_num;     // slot whose button a recruit brings, 0 for none

    public SceneObject skill_1_obj = null!, skill_2_obj = null!, skill_3_obj = null!;

    public void skill_set() { }
    public void skill_btn_set(int num) { }
    public void skill_btn_pos_set() { }
    public void friend_come_skill_set() { }
    public void skill_reset() { }
    public void skill_btn_click(int num) { }
    public void skill_act(int skill_act_man_num, hunter_script skill_act_hunter_script) { }

    /// <summary>Marks the button of a fallen hunter; the second takes the mark off after a revive.</summary>
    public void skill_btn_x_ck(int man_num) { }
    public void skill_btn_x_clear(int man_num) { }
}
