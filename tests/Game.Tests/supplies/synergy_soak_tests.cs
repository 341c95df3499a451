using Game;
using Showcase;

public sealed class synergy_soak_tests
{
    [Fact]
    public void battles_with_every_synergy_end_well_and_leave_nothing_behind()
    {
        battle_soak.start(seed: 3);
        game_manager game = game_manager.game_manager_singleton;
        foreach (string[] squad in hunter_kind.all.Select(kind => $"{kind.name}*5S_weap_1_1_x_x/x/x/x/x/synergy").Chunk(5))
        {
            game.supply_string = string.Concat(supply_kind.all.Select(kind => kind.name + ","));
            var battle = new battle_setup("monster", zone: 1, cleared: 0, hard: false, level: 6, gear: 0, seconds: 0, auto: true, squad) { strength = 3 };
            Assert.Equal("won", battle_soak.play(battle).end);
        }
        Assert.True(supply_script.synergy_man_pistol_bool && supply_script.synergy_man_doctor_bool && supply_script.synergy_robot_redbull_bool);
    }
}
