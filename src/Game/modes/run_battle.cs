namespace Game;

/// <summary>The battle of a cell of the map, with the squad of the run.</summary>
public sealed class run_battle : battle_mode
{
    public override IEnumerator<Wait> way_back()
    {
        if (!ui_script.battle_clear_bool) ui.lv_exp_rollback();
        return ui.battle_out_corou();
    }
}
