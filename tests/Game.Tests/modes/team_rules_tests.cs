/*
 * Pins the numbers of the team's levelling: the experience a kill pays, the ability kind behind
 * each slot, and the bonuses and DNA costs summed over the ladder.
 */
using Game;

public class team_rules_tests
{
    /// <summary>
    /// The call passes the gap, not the level: stage 10 at level 50 gives -40, and the kill still
    /// pays 1.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(5, 1, 2)]
    [InlineData(10, 1, 5)]
    [InlineData(10, 10, 4)]
    [InlineData(10, 50, 1)]
    [InlineData(20, 5, 14)]
    [InlineData(50, 50, 20)]
    [InlineData(99, 1, 230)]
    [InlineData(99, 50, 134)]
    [InlineData(99, 99, 39)]
    public void stages_above_the_team_pay_more(int stage, int level, int exp) => Assert.Equal(exp, team_exp.of_kill(stage, stage - level));

    [Fact]
    public void the_whole_ladder_adds_up()
    {
        // The index is the ability kind, so entry 0 stays 0.
        Assert.Equal([0, 26, 27, 26, 3, 20, 3, 3, 3, 3], team_ability.bonuses(99));
        // Range(2, 98) covers levels 2 to 99.
        Assert.Equal(123_725, Enumerable.Range(2, 98).Sum(team_ability.dna_for));
    }

    [Theory]
    [InlineData(1, 3, 7, 11, 14, 97)]
    [InlineData(2, 2, 6, 9, 13, 99)]
    [InlineData(3, 4, 8, 12, 16, 98)]
    [InlineData(4, 15, 45, 75)]
    [InlineData(5, 5, 35, 65, 95)]
    [InlineData(6, 10, 40, 70)]
    [InlineData(7, 20, 50, 80)]
    [InlineData(8, 25, 55, 85)]
    [InlineData(9, 30, 60, 90)]
    [InlineData(0, 1)]
    public void each_slot_has_its_ability(int kind, params int[] slots) => Assert.All(slots, slot => Assert.Equal(kind, team_ability.kind_of(slot)));
}
