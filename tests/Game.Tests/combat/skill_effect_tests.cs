/*
 * Measures for each hunter kind whether pressing its skill makes a difference. The theory plays
 * the same scene twice, once without the press and once with it, and demands more than 1.1 times
 * the amount. be_surrounded builds the scene with a ring of sixteen tough monsters, and effect_of
 * picks what to measure and for how long. The measuring functions read the leader and the crowd
 * that the latest scene left behind, so they only mean something after be_surrounded.
 */
using System.Numerics;
using Engine;
using Game;

/// <summary>Whoever presses a skill sees what it does.</summary>
public sealed class skill_effect_tests : monster_test
{
    const int tough = 1_000_000;                             // hit points

    readonly monster_script[] crowd = new monster_script[16];

    /// <summary>
    /// Holds only while every monster in the crowd started at tough, which be_surrounded sees to.
    /// </summary>
    float lost => crowd.Sum(static monster => tough - monster.monster_hp_now);

    /// <summary>What a kind's skill is for, and how much of it there is in the next seconds.</summary>
    (string what, Func<float> measure) effect_of(string kind) => kind switch
    {
        "girl_heal" => ("heals", () =>
        {
            int before = leader.hp_now;
            run(2);
            // A net loss counts as 0, so the amount without the skill can't turn negative and make
            // the comparison too easy.
            return Math.Max(leader.hp_now - before, 0);
        }),
        "girl_sniper" => ("runs faster", () =>
        {
            float start = leader.Object.X;
            Input.Press(Key.D);
            run(1);
            return leader.Object.X - start;
        }),
        "man_machinegun" or "girl_archer" or "girl_shotgun" or "man_baseball" or "robot_submachinegun" => ("fights better", () =>
        {
            Input.PadAim = new(1, 0);
            run(6);
            return lost;
        }),
        "girl_police" => ("draws them together", () =>
        {
            run(1.2);
            // Takes the densest spot: each monster counts those within 60 of it, itself included,
            // so a crowd spread far apart gives 1, not 0.
            return crowd.Max(monster => crowd.Count(other => Vector3.Distance(other.Object.Position, monster.Object.Position) < 60));
        }),
        "robot_circle" => ("stops them", () =>
        {
            run(0.4);
            // The skill gets 0.4 seconds to take hold first; whoever then moves less than 2 in 0.3
            // seconds counts as stopped.
            Vector3[] places = [.. crowd.Select(static monster => monster.Object.Position)];
            run(0.3);
            return crowd.Where((monster, i) => Vector3.Distance(monster.Object.Position, places[i]) < 2).Count();
        }),
        _ => ("hurts", () =>
        {
            run(3);
            return lost;
        }),
    };

    public static TheoryData<string> kinds => new(hunter_kind.all.Select(static kind => kind.name));

    [Theory]
    [MemberData(nameof(kinds))]
    public void a_skill_does_what_it_is_for(string kind)
    {
        (string what, Func<float> measure) = effect_of(kind);
        float without = amount(presses: false), with = amount(presses: true);
        Assert.True(with > 1.1f * without, $"{kind} {what}: {without} without the skill, {with} with it");

        float amount(bool presses)
        {
            // Starts anew for each amount, so nothing of the first run carries over into the
            // second.
            start();
            be_surrounded(kind);
            if (presses) strike(Key.D1);
            else run(0.1);
            float amount = measure();
            // Aim and key are let go here because some measures set them and leave them held.
            Input.PadAim = default;
            Input.Release(Key.D);
            return amount;
        }
    }

    void be_surrounded(string kind)
    {
        enter($"{kind}*5S_weap/girl_1_1_x_x");
        cell_set("monster", zone: 1, cleared: 0);
        monsters.monster_first_set();
        monsters.monster_all_hide();
        run(0.2);
        Array.Fill(skin_manager.man_headshot_float, -1);
        Array.Fill(skin_manager.man_cri_rate, -1);
        (leader.hp_max, leader.hp_now) = (tough, tough / 2);
        for (int i = 0; i < crowd.Length; i++)
        {
            (float y, float x) = MathF.SinCos(MathF.Tau * i / crowd.Length);
            crowd[i] = monsters.monster_script_list[100 + i];
            // The ring is flattened, with half of y also used as depth, and its radius alternates
            // between 300 and 600. For i = 4 the angle is 90 degrees and the offset (0, 150, 150).
            crowd[i].monster_hp_first_set(leader.Object.Position + new Vector3(x, y / 2, y / 2) * (i % 2 == 0 ? 300 : 600));
            crowd[i].monster_hp_max = crowd[i].monster_hp_now = tough;
        }
        skill_manager skills = game.skill_manager_skill_manager;
        skills.skill_reset();
        skills.skill_set();
        // Ends the cooldown that a newly set button begins with; otherwise the press would do
        // nothing.
        skills.skill[1].cool_end();
    }
}
