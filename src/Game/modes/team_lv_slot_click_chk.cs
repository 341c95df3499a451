namespace Game;

/// <summary>Sits on every row of the two stage towers and tells them which row was tapped: "lv_12" is stage 12.</summary>
public sealed class team_lv_slot_click_chk : SceneScript
{
    const string prefix = "lv_";

    public static string name_of(int stage) => prefix + stage;
    public static int stage_of(SceneObject row) => int.Parse(row.Name[prefix.Length..]);

    public void slot_click() => game.team_lvup_manager_team_lvup_script.team_lvup_click(stage_of(Object));
    public void slot_click_challenge() => game.challenge_manager_challenge_script.slot_click(stage_of(Object));

    public void gem_click() => game.team_lvup_manager_team_lvup_script.team_lv_gem_click(Object);
    public void gem_click_challenge() => game.challenge_manager_challenge_script.challenge_gem_click(Object);
}
