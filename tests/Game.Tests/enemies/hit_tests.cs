/*
 * Checks what a hit does to a monster: the loss of hit points, the freeze, shock or burn that
 * follows, and the death. Most tests take a monster with a million hit points from tough, set the
 * squad member's values through attacker, call damage_start or fire_gun_damage_start, and read the
 * loss as a million minus what is left. Effects that last are checked after run has moved the
 * battle on. The attacker's values are static arrays and stay until the next call, so attacker has
 * to come before the hit it is meant for.
 */
using Engine;
using Game;

public sealed class hit_tests : monster_test
{
    /// <summary>
    /// Sets the field up a second time as an ordinary "monster" cell, hides all monsters, and then
    /// wakes one body 900 to the right of the leader. Its hit points are overwritten last, because
    /// monster_hp_first_set would set its own.
    /// </summary>
    monster_script tough()
    {
        enter_cell("car_gold");
        map_script.map_select_string = "monster";
        monsters.monster_first_set();
        monsters.monster_all_hide();
        run(0.2);
        monster_script monster = monsters.monster_script_list[150];
        monster.monster_hp_first_set(leader.Object.Position + new System.Numerics.Vector3(900, 0, 0));
        monster.monster_hp_max = monster.monster_hp_now = 1_000_000;
        return monster;
    }

    /// <summary>
    /// Loss is power times rage (1.3), critical power in percent and modifier, cut to a whole
    /// number: 100 * 1.5 * 0.5 = 75. The 0.4 of the fifth row still costs 1, the least a hit takes.
    /// A critical of 0 is passed on as -1 so that no critical hit can occur.
    /// </summary>
    [Theory]
    [InlineData(10, false, 0, 100, 1, 10)]
    [InlineData(10, true, 0, 100, 1, 13)]                    // rage
    [InlineData(55, false, 100, 120, 1, 65)]                 // not 66: cut after single precision
    [InlineData(100, false, 100, 150, 0.5, 75)]
    [InlineData(1, false, 0, 100, 0.4, 1)]
    public void damage(int power, bool rage, float critical, int critical_power, float modifier, int loss)
    {
        monster_script monster = tough();
        attacker(power, critical == 0 ? -1 : critical, critical_power);
        leader.rage_bool = rage;
        monster.damage_start("bullet", 1, modifier);
        Assert.Equal(1_000_000 - loss, monster.monster_hp_now);
    }

    [Fact]
    public void squad_bonuses_double_what_meets_a_helpless_monster()
    {
        // The critical shock gives 100 * 1.5 * 0.5 = 75, doubled to 150. The monster is still
        // shocked when the plain bomb lands, so 10 becomes 20.
        monster_script monster = tough();
        m_bonus_script.elect_chk = m_bonus_script.bomb_chk = 3;
        attacker(100, critical: 100, critical_power: 150);
        monster.damage_start("man_doctor", 1, 0.5f);         // the shock itself comes first
        Assert.Equal(150, 1_000_000 - monster.monster_hp_now);

        attacker(10, critical: -1, weapon: 5);
        monster.damage_start("bomb", 1, 1);
        Assert.Equal(150 + 20, 1_000_000 - monster.monster_hp_now);
        // These counters outlive the battle, so they go back to zero for whatever runs next.
        m_bonus_script.elect_chk = m_bonus_script.bomb_chk = 0;
    }

    /// <summary>
    /// The state is read 0.1 seconds before its end and again 0.1 seconds after it.
    /// </summary>
    [Theory]
    [InlineData("girl_icegun", 2, false)]
    [InlineData("man_doctor", 1, true)]
    public void a_freeze_and_a_shock_last_their_time(string shot, double seconds, bool is_shock)
    {
        monster_script monster = tough();
        attacker(1, critical: -1);
        monster.damage_start(shot, 1, 1);
        run(seconds - 0.1);
        Assert.True(is_shock ? monster.shock_bool : monster.ice_ing_bool);
        run(0.2);
        Assert.False(monster.shock_bool || monster.ice_ing_bool);
    }

    [Fact]
    public void a_burn_hurts_at_once_and_four_times_more()
    {
        monster_script monster = tough();
        attacker(100, critical: -1);
        monster.fire_gun_damage_start(1, 1, 1);
        Assert.Equal(200, 1_000_000 - monster.monster_hp_now);           // the shot and the flame

        // Six seconds cover all four later burns. They start at 100 and grow by 30 each, 580
        // together, which makes 780 with the first 200.
        run(6);
        Assert.Equal(200 + 100 + 130 + 160 + 190, 1_000_000 - monster.monster_hp_now);
        Assert.False(monster.fire_ing_bool);
    }

    [Fact]
    public void ice_does_not_hold_a_burning_monster()
    {
        monster_script monster = tough();
        attacker(1, critical: -1);
        monster.fire_gun_damage_start(1, 1, 1);
        monster.damage_start("girl_icegun", 1, 1);
        Assert.False(monster.ice_ing_bool);
    }

    [Fact]
    public void a_killing_blow_flashes_white_before_the_body_darkens()
    {
        enter_cell("monster");
        monster_script victim = monster("zombie_01");
        Skeleton body = victim.monster_SkeletonAnimation;
        victim.monster_hp_now = 1;
        attacker(power: 5);
        victim.damage_start("bullet", 1, 1);
        // Read before any time runs, since the white flash is gone 0.1 seconds later.
        Assert.True(body.FillPhase > 1 && body.Color == Color.White);
        run(0.1);
        Assert.True(body.FillPhase == 0 && body.Color.R < 0.5f);
    }

    [Fact]
    public void a_head_shot_kills_anything_but_a_boss()
    {
        enter_cell("boss");
        attacker(1);
        // Has to follow attacker, which sets the head shot chance to -1.
        skin_manager.man_headshot_float[1] = 100;
        monsters.boss_monster_script.damage_start("bullet", 1, 1);
        Assert.True(monsters.boss_monster_script.monster_hp_now > 0);

        monsters.monster_script_list[0].damage_start("bullet", 1, 1);
        Assert.True(monsters.monster_script_list[0].monster_die_bool);
    }

    /// <summary>The same body comes again and again, whatever held it when its last battle ended.</summary>
    [Theory]
    [InlineData("girl_icegun")]
    [InlineData("man_doctor")]
    public void a_monster_that_was_held_walks_in_its_next_life(string shot)
    {
        monster_script monster = tough();
        attacker(1, critical: -1);
        monster.damage_start(shot, 1, 1);
        Assert.True(monster.ice_ing_bool || monster.shock_bool);
        float start = leader.Object.X + 900;
        // Brings the held body back to life without waiting for the hold to end; a flag or timer
        // left over would keep it from walking 100 to the left in three seconds.
        monster.monster_hp_first_set(leader.Object.Position + new System.Numerics.Vector3(900, 0, 0));
        run(3);
        Assert.True(monster.Object.X < start - 100, $"it has gone {start - monster.Object.X}");
    }
}
