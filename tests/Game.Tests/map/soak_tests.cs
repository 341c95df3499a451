/*
 * Plays a seeded series of battles from battle_soak to their end and lists those that end neither
 * won nor lost.
 */
using Game;
using Showcase;

/// <summary>Whole battles that nobody watches: none may fail, hang or leave anything behind.</summary>
public class soak_tests
{
    public soak_tests() => static_state.restore();

    [Fact]
    public void battles_in_every_kind_of_cell_come_to_an_end()
    {
        battle_soak.start(seed: 7);
        // Twice as many battles as cells, five apart: 10 cells would give 0, 5 and so on up to 95.
        string[] odd = Enumerable.Range(0, 2 * battle_setup.cells.Count).Select(number => 5 * number)
            .Select(number => (battle: battle_soak.number(number), result: battle_soak.play(battle_soak.number(number))))
            .Where(played => played.result.end is not ("won" or "lost"))
            .Select(played => $"{played.battle.cell} in zone {played.battle.zone}: {played.result.end}").ToArray();
        Assert.Empty(odd);
    }
}
