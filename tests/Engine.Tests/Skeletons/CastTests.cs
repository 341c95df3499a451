/*
 * Runs real character data through the skeleton code and checks what the game relies on by name:
 * skins, animation names, the aim bone and the muzzle. Each figure is built on a scene object and
 * asked for the length of its animations, where a length of 0 counts as missing. Both tests
 * compare the error count of the log before and after, so a fault that is only logged, not thrown,
 * fails them too.
 */
using System.Numerics;

namespace Engine.Tests.Skeletons;

/// <summary>The figures that the rules ask for by name.</summary>
public sealed class CastTests
{
    static readonly string[] gestures = ["idle", "run", "walk_front", "walk_back", "damage", "groggy", "dash", "reload", "skill", "aim", "shoot"];

    // Data set of each hunter, by face number from 1.
    static readonly int[] dataOf = [0, 0, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 3, 3, 3, 3, 3, 3, 0, 4, 4, 4];

    [Fact]
    public void All_hunters_have_three_looks_all_gestures_and_a_gun_that_points_where_they_aim()
    {
        int errors = Log.ErrorCount;
        for (int face = 1; face <= dataOf.Length; face++)
            foreach (char look in "abc")
            {
                string data = $"friend_{dataOf[face - 1]}", skin = $"friend_{face:00}_{look}";
                Assert.Contains(skin, Engine.Skeletons.Skins(data));
                var figure = new SceneObject(skin) { Scale = new(300, 300, 300) }.Add(new Skeleton { DataName = data, SkinName = skin });
                figure.Rebuild();
                Assert.All(gestures, gesture => Assert.True(figure.Length(gesture) > 0, $"{skin} {gesture}"));

                figure.Set(1, "aim", loop: true);
                figure.SetBone("aim", new(400, 60));
                // One second of frames brings the figure into the aiming pose before the muzzle is
                // read.
                for (int frame = 0; frame < 60; frame++) figure.Advance(1 / 60f);
                Vector2 muzzle = figure.BonePlace("muzzle");
                Assert.True(muzzle is { X: > 0 and < 130, Y: > 20 and < 120 }, $"{skin} has its muzzle at {muzzle}");
            }
        Assert.Equal(errors, Log.ErrorCount);
    }

    [Fact]
    public void The_car_drives_and_opens_its_door()
    {
        int errors = Log.ErrorCount;
        var car = new SceneObject("car") { Scale = new(300, 300, 300) }.Add(new Skeleton { DataName = "car", SkinName = "car" });
        Assert.All(["car_start", "car_move", "car_stop"], name => Assert.True(car.Length(name) > 0, name));
        car.SetAttachment("door", "door_open");
        Assert.Equal(errors, Log.ErrorCount);
    }
}
