/*
 * Plays automatic battles until all hunter kinds have fought with all supplies and a synergy
 * weapon, and expects them to be won. Then it enters the same battles again, which shows that the
 * synergies can wake anew after the earlier ones ended.
 */
using Engine;
using Game;
using Showcase;

public sealed class synergy_soak_tests
{
    public synergy_soak_tests() => static_state.restore();

    [Fact]
    public void battles_with_every_synergy_end_well_and_leave_nothing_behind()
    {
        battle_soak.start(seed: 3);
        game_manager game = game_manager.game_manager_singleton;
        battle_setup[] battles = hunter_kind.all.Select(kind => $"{kind.name}*5S_weap_1_1_x_x/x/x/x/x/synergy").Chunk(5)
            .Select(squad => new battle_setup("monster", zone: 1, cleared: 0, hard: false, level: 6, gear: 0, seconds: 0, auto: true, squad)
            {
                strength = 3,
                supplies = string.Concat(supply_kind.all.Select(kind => kind.name + ",")),
            }).ToArray();
        Assert.All(battles, battle => Assert.Equal("won", battle_soak.play(battle).end));

        // The way back to the map has put them all out.
        foreach (battle_setup battle in battles)
        {
            battle.enter();
            // Squad members start at index 1. The length comes from the battle because Chunk(5)
            // may leave a smaller last squad.
            hunter_script[] squad = game.man_hunter_script[1..(battle.squad.Length + 1)];
            Assert.True(battle_soak.until(() => squad.All(static member => member.my_synergy_bool), 12), string.Join(' ', battle.squad));
        }
    }
}
