/*
 * Pins down how big and how tough a battle is for a given cell, zone, number of cleared maps and
 * mode. Each test sets these static values through cell_set or enter_cell, lets monster_first_set
 * build the field, and compares counts, power or hit points with fixed numbers. The values have to
 * be in place before monster_first_set runs, as it reads them while it sets the monsters up. A
 * change in the balance of the game shows up here as a changed number.
 */
using Game;

public sealed class sizing_tests : monster_test
{
    /// <summary>
    /// The columns after hard are the monsters standing at the start, the kills needed to clear the
    /// battle, and the monster power. Hard mode leaves the wave of the bonus cell at 83 but lifts
    /// its target from 706 to 891 and its power from 117 to 152.
    /// </summary>
    [Theory]
    [InlineData("monster", 1, 0, false, 20, 29, 1)]
    [InlineData("monster", 3, 30, false, 52, 247, 25)]      // an elite on top
    [InlineData("monster", 5, 59, false, 83, 709, 117)]      // three
    [InlineData("bonus", 5, 59, false, 83, 706, 117)]
    [InlineData("bonus", 5, 59, true, 83, 891, 152)]
    [InlineData("boss", 2, 20, false, 41, 148, 18)]
    [InlineData("gold_box", 1, 0, false, 15, 21, 1)]
    [InlineData("monster_gate", 2, 20, false, 0, 1, 7)]
    [InlineData("monster_worm", 1, 0, false, 1, 200, 1)]     // the first of two hundred
    [InlineData("car_gold", 1, 0, false, 0, 10000, 1)]
    public void a_battle_has_its_first_wave_kill_target_and_power(string cell, int zone, int cleared, bool hard, int wave, int target, int power)
    {
        // Not enter_cell, which would already set the monsters up before the state below is
        // chosen.
        enter("man_pistol");
        cell_set(cell, zone, cleared, hard);
        if (cell != "monster_worm") game_manager.game_state = states.walk_start;              // the whole wave stands there when the squad arrives
        monsters.monster_first_set();

        Assert.Equal(wave, on_field.Count());
        Assert.Equal((target, power), (monster_manager.monster_clear_int, monster_manager.monster_power));
        if (cell == "boss") Assert.Equal(37, monster_manager.boss_power);
    }

    /// <summary>
    /// Hard mode is no plain factor: it turns 10 into 1740 at the start, but 655 into 7120 late in
    /// the run. At the same point a zombie_03 has about four times the hit points of a zombie_01.
    /// </summary>
    [Theory]
    [InlineData("zombie_01", 1, 0, false, 10)]
    [InlineData("zombie_01", 1, 0, true, 1740)]
    [InlineData("zombie_01", 3, 30, false, 121)]
    [InlineData("zombie_03", 3, 30, false, 485)]
    [InlineData("zombie_01", 5, 59, false, 655)]
    [InlineData("zombie_01", 5, 59, true, 7120)]
    public void hit_points_grow_with_the_run(string kind, int zone, int cleared, bool hard, int hp)
    {
        enter_cell("monster", zone, cleared, hard, battle_time: 300);
        Assert.Equal(hp, monster(kind).monster_hp_max);
    }

    /// <summary>
    /// Hit points do not simply rise with the time: 0 gives 104650, 1100 less than half of that,
    /// and 1300 almost three times as much as 1100.
    /// </summary>
    [Theory]
    [InlineData(0, 104650)]
    [InlineData(1100, 43225)]
    [InlineData(1300, 125125)]
    public void a_boss_is_measured_by_the_time_of_the_run(int battle_time, int hp)
    {
        enter_cell("boss", zone: 2, cleared: 20, battle_time: battle_time);
        Assert.Equal(hp, monsters.boss_monster_script.monster_hp_max);
    }

    [Theory]
    [InlineData("monster_bigworm", 5880)]
    [InlineData("monster_gate", 9050)]
    [InlineData("monster_big_lava", 12494)]
    public void special_monsters_are_tough(string cell, int hp)
    {
        enter_cell(cell, zone: 3, cleared: 25);
        monster_script special = cell switch
        {
            "monster_bigworm" => monsters.monster_bigworm_script_1,
            "monster_gate" => monsters.monster_gate_script,
            _ => monsters.monster_big_lava_script,
        };
        Assert.Equal(hp, special.monster_hp_max);
    }

    [Theory]
    [InlineData(3, 1, 1, 0)]
    [InlineData(20, 1, 3, 2)]
    [InlineData(41, 2, 3, 2)]
    [InlineData(99, 2, 5, 5)]
    public void the_challenge_ladder_brings_more_and_more_of_the_great_ones(int stage, int bosses, int elites, int bigworms)
    {
        // Mode and stage come first, because enter_cell already builds the wave from them.
        battle_mode.now = new challenge_battle();
        challenge_script.select_challenge_battle_int = stage;
        enter_cell("challenge");

        // Two bosses, then five elites, then the bigworms. Index 0 of the elite and bigworm arrays
        // is left out, and the slices below rely on this order and on exactly five elites.
        monster_script[] special = [monsters.boss_monster_script, monsters.boss_monster_script_2,
            .. monsters.elite_monster_script[1..], .. monsters.monster_bigworm_script[1..]];
        Assert.Equal((bosses, elites, bigworms), (shown(special[..2]), shown(special[2..7]), shown(special[7..])));
        // The ordinary part of the target stays within 10 and 50: stage 3 needs 10 + 1 + 1 + 0 =
        // 12 kills, stage 99 needs 50 + 2 + 5 + 5 = 62.
        Assert.Equal(Math.Clamp(stage, 10, 50) + bosses + elites + bigworms, monster_manager.monster_clear_int);
        Assert.Equal(100 * stage + 200, monsters.monster_script_list[0].monster_hp_max);

        static int shown(monster_script[] monsters) => monsters.Count(monster => monster.Object.Active);
    }
}
