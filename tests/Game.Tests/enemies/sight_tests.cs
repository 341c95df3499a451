/*
 * Checks that monsters enter and leave the field outside the picture, and that the width of the
 * window does not change a battle. The first test steps through the simulation frame by frame and
 * compares each monster with its state one frame earlier. The second plays one battle at the
 * narrowest and at the widest aspect and compares the outcome as text. Both change the shared
 * View.Aspect, which Dispose puts back.
 */
using System.Numerics;
using Engine;
using Game;
using Showcase;

/// <summary>Monsters come and go where nobody sees it, and the window has no say in a battle.</summary>
public sealed class sight_tests : monster_test
{
    public override void Dispose()
    {
        // Set back to 2 here, so that it happens even when a test fails.
        View.Aspect = 2;
        base.Dispose();
    }

    [Theory]
    [InlineData(1, View.NarrowestAspect)]
    [InlineData(3, 2)]
    [InlineData(4, View.WidestAspect)]
    public void nobody_appears_or_vanishes_in_sight(int zone, float aspect)
    {
        View.Aspect = aspect;
        enter_cell("monster", zone, cleared: 10);
        game.car_obj.Active = false;
        attacker(1_000_000, critical: -1);
        run(3);

        // Holds place and death flag of each active monster as of the last frame; the loop below
        // keeps it up to date.
        var before = on_field.ToDictionary(monster => monster, monster => (monster.Object.Position, monster.monster_die_bool));
        var seen = new List<string>();
        for (int frame = 0; frame < 60 * 60; frame++)
        {
            // Back and forth, up and down, while some monster dies now and then.
            Key[] keys = [Key.D, Key.W, Key.A, Key.S];
            // Each key is held for 200 of 240 frames: D from frame 0, W from 240, A from 480, S
            // from 720, then D again.
            if (frame % 240 == 0) Input.Press(keys[frame / 240 % 4]);
            if (frame % 240 == 200) Input.Release(keys[frame / 240 % 4]);
            if (frame % 20 == 0) on_field.FirstOrDefault(monster => !monster.monster_die_bool && in_picture(monster.Object.Position))?.damage_start("bullet", 1, 1);
            Simulation.Frame();
            if (ui_script.battle_clear_bool) break;

            foreach (monster_script monster in monsters.monster_script_list)
            {
                // Takes the old entry out; only a monster that is still active is put back.
                bool was = before.Remove(monster, out (Vector3 place, bool died) last);
                Vector3 place = last.place;
                bool left_alive = was && !last.died;
                if (!monster.Object.Active)
                {
                    // Only a living monster counts here, a dead one may go in full view.
                    if (left_alive && in_picture(place)) seen.Add($"{frame}: one vanished at {place}");
                    continue;
                }
                before[monster] = (monster.Object.Position, monster.monster_die_bool);
                // Bodies are used again, so a jump of more than 100 in one frame counts as one
                // monster gone and another come. Both ends of the jump are then checked, the old
                // place only if the monster there was alive.
                bool is_new = !was || Vector2.Distance(new(place.X, place.Y), new(monster.Object.X, monster.Object.Y)) > 100;
                if (is_new && (in_picture(monster.Object.Position) || left_alive && in_picture(place)))
                    seen.Add($"{frame}: from {(was ? place : null)} to {monster.Object.Position}");
            }
        }
        Assert.True(seen.Count == 0, string.Join('\n', seen));

        // Only the horizontal position counts, and the camera is the one after the frame.
        bool in_picture(Vector3 place) => control.battle_camera.ToViewport(place).X is > 0 and < 1;
    }

    [Fact]
    public void the_same_seed_gives_the_same_battle_in_every_window()
    {
        string[] battles = new[] { View.NarrowestAspect, View.WidestAspect }.Select(aspect =>
        {
            View.Aspect = aspect;
            // The second battle must not inherit anything from the first, so static state is
            // restored and the game started anew before each.
            static_state.restore();
            start();
            new battle_setup("monster", zone: 4, cleared: 10, hard: false, level: 3, gear: 4, seconds: 0, auto: true, "girl_assasin", "man_baseball", "man_axe").enter();
            run(25);
            return string.Join(' ', on_field.Select(monster => monster.Object.Position)) + leader.Object.Position + monster_manager.monster_kill_int;
        }).ToArray();
        Assert.Equal(battles[0], battles[1]);
    }
}
