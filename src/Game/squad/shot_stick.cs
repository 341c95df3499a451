namespace Game;

/// <summary>The fixed stick that aims and fires. A press alone does not turn the aim: the squad then picks its target itself.</summary>
public sealed class shot_stick : Stick
{
    public override void PointerDown(Vector2? at) => player_control_script.shot_btn_enter_bool = true;

    /// <summary>Auto-play goes on firing while somebody is in range.</summary>
    public override void PointerUp()
    {
        player_control_script.shot_btn_enter_bool = player_control_script.auto_int == 1 && hunter_find_monster_script.find_monster_list.Count > 0;
        base.PointerUp();
    }
}
