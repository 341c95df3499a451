namespace Game;

/// <summary>The start panel: choose a zone and a squad, and enter any battle of the game.</summary>
public sealed class battle_panel : SceneScript
{
    // set by the scene
    public SceneObject[] zone_marks = [];
    public Image[] faces = [];

    int zone = 1;
    readonly int[] squad = [1, 2, 3, 4, 6];                  // numbers of hunter kinds, 0 for nobody

    public override void FirstFrame()
    {
        zone_click(zone);
        for (int slot = 0; slot < squad.Length; slot++) face_set(slot);
    }

    public void zone_click(int number)
    {
        zone = number;
        for (int i = 0; i < zone_marks.Length; i++) zone_marks[i].Active = i + 1 == zone;
    }

    /// <summary>The next hunter takes the slot. Only the leader's is never empty.</summary>
    public void face_click(int slot)
    {
        int least = slot == 0 ? 1 : 0;
        do squad[slot] = squad[slot] == hunter_kind.all.Count ? least : squad[slot] + 1;
        while (squad[slot] != 0 && squad.Count(kind => kind == squad[slot]) > 1);
        face_set(slot);
    }

    void face_set(int slot) => faces[slot].Picture = Pictures.Find($"icons/faces/{squad[slot]:00}");

    public void fight_click(string cell)
    {
        sounds.score_up_play();
        IEnumerable<string> fighters = squad.Where(kind => kind != 0).Select(kind => hunter_kind.all[kind - 1].name);
        // Who is met on the way is not in the squad yet, and finds a place in it.
        if (cell.StartsWith("hunter_", StringComparison.Ordinal)) fighters = fighters.Where(name => cell != $"hunter_{name}").Take(game_manager.squad_slots - 1);
        battle_setup.of_zone(cell, zone, auto: false, fighters.ToArray()).enter();
    }
}
