/*
 * Runs the skill buttons of squad slots 1 to 3, from set-up through press to cooldown. skill_set
 * decides which slots get a button, skill_btn_set ties a button to its hunter, and
 * skill_btn_pos_set spreads the visible ones. A press enters skill_btn_click, which starts the
 * cooldown and passes the button's face number to skill_act, where the effect is chosen; Frame
 * then moves the cooldown on. Within this class, skill_set uses up skill_ing_continue_bool, while
 * heal_2_man_bool stays set until skill_reset or Created clears it.
 */
namespace Game;

/// <summary>The button of one squad slot: hidden without a skill, cooling down, or ready.</summary>
public sealed class skill_button
{
    // set by the scene
    public SceneObject obj = null!, dead_mark = null!;
    public Element place = null!;
    public Vector2 ring_place;                               // around the shot stick
    public Label cool_text = null!;
    public Image cool_icon = null!, man_icon = null!;

    /// <summary>
    /// Both in seconds: the full length, and the part already over, which counts up from 0.
    /// </summary>
    public float cool_time, cool_time_ing;
    public bool ing_bool;                                    // cooling down: a press does nothing
    public int man_num;                                      // face number of its hunter, which chooses the skill
    public hunter_script hunter = null!;

    int tenths_shown;

    public void cool_start()
    {
        ing_bool = true;
        cool_time_ing = 0;
        // -1 matches no tenth of a running countdown, so show writes the text that cool_end had
        // emptied.
        tenths_shown = -1;
        show();
    }

    public void cool_end()
    {
        ing_bool = false;
        cool_time_ing = 0;
        cool_icon.Fill = 0;
        cool_text.Text = "";
    }

    public void cool_step(float seconds)
    {
        cool_time_ing += seconds;
        if (cool_time_ing >= cool_time) cool_end();
        else show();
    }

    void show()
    {
        // The fill shrinks from 1 to 0: after 3 of 12 seconds it is 0.75. The test keeps a
        // cooldown of 0 from dividing by zero.
        cool_icon.Fill = cool_time > 0 ? 1 - cool_time_ing / cool_time : 0;
        // Rounded up, so the text does not reach 0.0 while time is left: 11.75 seconds give 118,
        // shown as 11.8. The label is written only when this number changes.
        int tenths = (int)MathF.Ceiling((cool_time - cool_time_ing) * 10);
        if (tenths == tenths_shown) return;

        tenths_shown = tenths;
        cool_text.Text = (tenths / 10f).ToString("0.0");
    }
}

/// <summary>The three skill buttons of a battle, their cooldowns, and what each hunter's skill does.</summary>
public sealed class skill_manager : SceneScript
{
    const int buttons = 3, healer_face = 6;
    const float standard_cooldown = 20, healer_item_cooldown = 12;

    /// <summary>Seconds by face number.</summary>
    static readonly int[] cooldowns = [0, 12, 17, 30, 17, 30, 15, 25, 17, 20, 30, 25, 30, 17, 20, 17, 17, 30, 20, 30, 17, 30, 20, 17, 17];

    // Around the shot stick, by the number of buttons shown.
    static readonly (int x, int y)[][] places = [[], [(-42, 190)], [(-115, 150), (20, 200)], [(-140, 130), (-42, 190), (74, 200)]];

    public static bool heal_2_man_bool;              // a strong healer reaches the two most wounded
    public static bool skill_ing_continue_bool;      // entered on foot: cooldowns go on
    public static int friend_come_skill_set_num;     // slot whose button a recruit brings, 0 for none

    /// <summary>By squad slot; place 0 stays empty.</summary>
    public readonly skill_button[] skill = [null!, new(), new(), new()];

    public SceneObject skill_1_obj => skill[1].obj;
    public SceneObject skill_2_obj => skill[2].obj;
    public SceneObject skill_3_obj => skill[3].obj;

    public override void Created()
    {
        // Static values outlive the scene, so what an earlier one left must be cleared here.
        heal_2_man_bool = skill_ing_continue_bool = false;
        friend_come_skill_set_num = 0;
    }

    // ---- which buttons there are

    public void skill_set()
    {
        // Slots 4 and 5 have no button, yet a living healer with a skill weapon there still widens
        // the heal.
        for (int slot = buttons + 1; slot <= 5; slot++)
            if (game.man_hunter_script[slot] is { weapon_name: "girl_heal", hp_now: > 0 } && has_skill_weapon(slot)) heal_2_man_bool = true;

        for (int slot = 1; slot <= buttons; slot++) skill[slot].obj.Active = false;
        for (int slot = 1; slot <= buttons; slot++)
        {
            hunter_script hunter = game.man_hunter_script[slot];
            // The button then stays hidden. Emptiness needs its own test because a healer
            // qualifies below by weapon_name alone, whatever man_string holds.
            if (hunter.hp_now <= 0 || slot > 1 && game.man_string[slot] == "") continue;

            bool has_weapon = has_skill_weapon(slot), is_healer = hunter.weapon_name == "girl_heal";
            if (is_healer && has_weapon) heal_2_man_bool = true;
            if (is_healer || has_weapon) skill_btn_set(slot);
        }
        skill_btn_pos_set();
        // Cleared only after the loop, since each skill_btn_set reads it; the next call starts
        // cooldowns afresh unless it is set again.
        skill_ing_continue_bool = false;
    }

    /// <summary>Weapons of the classes 4 and 5 bring a skill.</summary>
    static bool has_skill_weapon(int slot)
    {
        // The item stands after the first '*', its fields parted by '_': "a*4_weap" qualifies,
        // "a*3_weap" and a bare "a" do not.
        string[] hunter = game.man_string[slot].Split('*');
        if (hunter.Length < 2) return false;

        string[] item = hunter[1].Split('_');
        return item is [['4' or '5', ..], var kind, ..] && kind.Contains("weap");
    }

    /// <summary>
    /// Takes a slot from 1 to 3. Call skill_btn_pos_set afterwards, because one more visible button
    /// changes the places of the others.
    /// </summary>
    public void skill_btn_set(int num)
    {
        // The range copies the array but not the buttons in it, so the change reaches the real
        // ones.
        foreach (skill_button other in skill[1..]) other.dead_mark.Active = false;

        skill_button button = skill[num];
        hunter_script hunter = button.hunter = game.man_hunter_script[num];
        button.obj.Active = true;
        button.cool_time = cooldown_of(hunter.my_face_num);
        button.man_num = hunter.my_face_num;
        Picture[] faces = pictures.map_friend_sprite_script.sprite_img;
        button.man_icon.Picture = faces[Math.Clamp(hunter.my_face_num, 0, faces.Length - 1)];
        // When cooldowns go on, the elapsed time and ing_bool are kept: a half-spent cooldown runs
        // on and a ready button stays ready.
        if (!skill_ing_continue_bool) button.cool_start();
        button.dead_mark.Active = hunter.hp_now < 0;
    }

    static float cooldown_of(int face)
    {
        // The item shortens only the healer's time, from 15 to 12 seconds. A face number outside
        // the table gets the standard 20.
        float time = face == healer_face && supply_script.girl_heal_item_a_bool ? healer_item_cooldown
            : face >= 1 && face < cooldowns.Length ? cooldowns[face] : standard_cooldown;
        // The two bonuses are added, and a negative one counts as 0: face 3 with 10 and 10 percent
        // waits 30 - 30 * 0.01 * 20 = 24 seconds. From 100 percent on, the first cool_step ends
        // the cooldown.
        int percent = Math.Max(achieve_script.skill_colltime_minus, 0) + Math.Max(m_bonus_script.member_bonus_skill_cool, 0);
        return time - time * 0.01f * percent;
    }

    public void skill_btn_pos_set()
    {
        // The count chooses the row, and slot order fills it: with slots 1 and 3 visible they get
        // (-115, 150) and (20, 200).
        int shown = skill[1..].Count(static button => button.obj.Active), next = 0;
        foreach (skill_button button in skill[1..])
        {
            if (!button.obj.Active) continue;

            (int x, int y) = places[shown][next++];
            button.ring_place = new(x, y);
        }
    }

    /// <summary>A recruit that joins on the stage brings its button along.</summary>
    public void friend_come_skill_set()
    {
        if (friend_come_skill_set_num == 0) return;

        // The button must be active before the places are set, as only active ones are counted.
        skill_btn_set(friend_come_skill_set_num);
        skill_btn_pos_set();
    }

    public void skill_reset()
    {
        foreach (skill_button button in skill[1..])
        {
            button.obj.Active = false;
            // Ending the cooldown as well means that a button shown again with
            // skill_ing_continue_bool set comes up ready.
            button.cool_end();
        }
        heal_2_man_bool = false;
    }

    // ---- cooldown

    public override void Frame()
    {
        for (int slot = 1; slot <= buttons; slot++)
        {
            skill_button button = skill[slot];
            if (!button.ing_bool) continue;

            // Here the cooldown is dropped, not paused. In other states it runs on, even outside a
            // battle.
            if (game_state is states.map or states.car_start || button.dead_mark.Active) button.cool_end();
            else button.cool_step(Time.Delta);
        }
    }

    /// <summary>Marks the button of a fallen hunter; the second takes the mark off after a revive.</summary>
    public void skill_btn_x_ck(int man_num) => dead_mark_set(man_num, true);
    public void skill_btn_x_clear(int man_num) => dead_mark_set(man_num, false);

    /// <summary>
    /// man_num is compared with the face number a button holds, not with its slot.
    /// </summary>
    void dead_mark_set(int man_num, bool dead)
    {
        foreach (skill_button button in skill[1..])
            if (button.man_num == man_num) button.dead_mark.Active = dead;
    }

    // ---- press

    public void skill_btn_click(int num)
    {
        // Only these refusals sound a warning; a press during a cooldown or for a fallen hunter is
        // ignored silently below.
        if (ui_script.battle_clear_bool || game_state != states.battle || map_script.map_select_string is "" or "search" || map_script.map_select_string.Contains("puzzle"))
        {
            sounds.warning_sound_play();
            return;
        }
        // The range is tested first because place 0 holds null and a higher index would throw. A
        // button without a hunter fails the pattern too.
        if (num is < 1 or > buttons || skill[num] is not { ing_bool: false, hunter.hp_now: > 0 } button) return;

        button.cool_start();
        skill_act(button.man_num, button.hunter);
    }

    /// <summary>
    /// Checks neither cooldown nor health; skill_btn_click does that before calling. A face number
    /// without a case gets only the shake and the particles.
    /// </summary>
    public void skill_act(int skill_act_man_num, hunter_script skill_act_hunter_script)
    {
        hunter_script hunter = skill_act_hunter_script;
        SceneObject man = hunter.Object;
        if (skill_act_man_num != healer_face) control.camera_shake();
        hunter.skill_particle_start(has_sign: skill_act_man_num is 3 or 5 or 8 or 12 or 17 or 21);

        switch (skill_act_man_num)
        {
            // Calls that return a routine must go through StartRoutine, which runs it; the other
            // skills are started by the plain call.
            case 1: StartRoutine(bullets.dynamite_man_1_skill_start_corou(man)); break;
            case 2: effects.groggy_skill(man); break;
            case 3 or 17: effects.speed_atk_all_start(7); break;
            case 4: bullets.axe_360_start(man); break;
            case 5 or 21: effects.rage_all_start(7); break;
            case healer_face: hunter.heal_start(); break;
            case 7: effects.skill_roket_all_start(); break;
            case 8:
                hunter.rage_start_skill_weap(6);
                StartRoutine(hunter.skill_buff_act_corou(6));
                break;
            case 9:
                StartRoutine(bullets.bullet_micro_skill_all_down_start(man));
                StartRoutine(bullets.bullet_micro_skill_start(man, 50, damage_script.robot_micro_num, hunter.gun_point));
                break;
            case 10: effects.flame_skill_start(); break;
            case 11: StartRoutine(effects.animal_laser_skill_start(man)); break;
            case 12:
                effects.moveup_start_all(7);
                StartRoutine(hunter.skill_buff_act_corou(7));
                break;
            case 13: bullets.bind_bomb_start(man.Position, hunter.target_or_ahead, 13); break;
            case 14: hunter.fire_gun_skill_start(); break;
            case 15: StartRoutine(bullets.ice_bomb_skill_start_corou()); break;
            case 16: StartRoutine(effects.elect_doctor_skill_start(man)); break;
            case 18: StartRoutine(bullets.dynamite_full_start_skill_start_corou(man)); break;
            case 19: StartRoutine(game.supply_manager_supply_script.robot_circle_skill_start(man.X, man.Y, man.Z)); break;
            case 20: StartRoutine(bullets.assasin_360_skill_corou(man)); break;
            case 22: StartRoutine(effects.plasma_skill_start(man, hunter)); break;
            case 23: StartRoutine(effects.shock_mine_skill_start(man)); break;
            case 24: effects.redbull_skill(man); break;
        }
    }
}
