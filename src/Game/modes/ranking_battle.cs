namespace Game;

/// <summary>A battle of the ranking dungeon: two minutes in an arena, and every kill counts.</summary>
public sealed class ranking_battle : squad_battle
{
    static ranking_dungeon_script ranking => game.ranking_dungeon_manager_script;

    public override string stage => "ranking_dungeon";
    public override int time_limit => 120;
    public override bool can_wait => false;
    public override bool is_over => ranking.ranking_end_pop.Active;

    public override bool time_over()
    {
        if (leader.hp_now <= 0 || is_over) return false;

        game_state = states.ranking_dungeon;
        end("timeover");
        return true;
    }

    public override void lost() => end("die");

    static void end(string what)
    {
        ranking.StartRoutine(ranking.rank_time_out_corou(what));
        ranking.score_chk(monster_manager.monster_kill_int);
    }

    protected override void left() => ranking.ranking_end_pop.Active = false;

    protected override void place_open()
    {
        if (!ranking_dungeon_script.map_ranking_click_chk_bool)
        {
            base.place_open();
            return;
        }
        game.map_manager_map_script.canvas_map.Active = true;
        ranking.ranking_dungeon_pop_close();
    }

    protected override void screen_open() => ranking.ranking_dungeon_pop_open();
}
