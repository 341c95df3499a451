/*
 * Checks which colliders meet and what their objects hear of it. Sensor makes an object with a
 * shape and a Listener, which notes "+" and the other's name when a contact begins and "-" when it
 * ends. Contacts are worked out while the simulation runs, so a test changes something, calls Step
 * and then reads what was heard.
 */
using System.Numerics;

namespace Engine.Tests;

public class TriggerTests : EngineTest
{
    sealed class Listener : SceneScript
    {
        public readonly List<string> Heard = [];
        public Action<Collider>? OnEnter;

        public override void ContactEnter(Collider other)
        {
            Heard.Add("+" + other.Object.Name);
            OnEnter?.Invoke(other);
        }

        public override void ContactExit(Collider other) => Heard.Add("-" + other.Object.Name);
    }

    (SceneObject, Listener, Collider) Sensor(string name, Collider shape, float x = 0, float y = 0)
    {
        SceneObject place = Make(name);
        place.Position = new(x, y, 0);
        return (place, place.Add<Listener>(), place.Add(shape));
    }

    /// <summary>
    /// Long enough for contacts to be worked out. One that lasts is told only once, so running
    /// longer adds nothing.
    /// </summary>
    static void Step() => Simulation.Run(0.04);

    [Fact]
    public void Both_sides_hear_of_a_contact_even_when_the_first_hides_itself()
    {
        var (bullet, bulletHears, _) = Sensor("bullet", Collider.Circle(5));
        var (_, crateHears, _) = Sensor("crate", Collider.Box(50, 50));
        // Runs in the middle of the telling; the crate must still hear of the bullet, which is
        // hidden by then.
        bulletHears.OnEnter = _ => bullet.Active = false;
        Step();

        Assert.Equal(["+crate"], bulletHears.Heard);
        // Looks at the first entry only, as the end of the contact may follow it.
        Assert.Equal("+bullet", crateHears.Heard[0]);
    }

    [Fact]
    public void Switching_on_over_something_is_a_new_contact_even_without_a_step_in_between()
    {
        var (_, monsterHears, _) = Sensor("monster", Collider.Capsule(40, 90));
        var (flame, _, fire) = Sensor("flame", Collider.Box(100, 20));
        Step();
        // No step sees the collider off, yet the old contact has to end and a new one begin. The
        // same goes for the whole object below, which makes three beginnings and two ends.
        fire.Enabled = false;
        fire.Enabled = true;
        Step();
        flame.Active = false;
        flame.Active = true;
        Step();
        Assert.Equal(3, monsterHears.Heard.Count(heard => heard == "+flame"));
        Assert.Equal(2, monsterHears.Heard.Count(heard => heard == "-flame"));

        fire.Enabled = false;
        Step();
        Assert.Equal("-flame", monsterHears.Heard[^1]);
    }

    [Theory]
    [InlineData(0, 90, true)]            // upright: the tip reaches up
    [InlineData(0, 45, false)]
    [InlineData(60, 45, true)]           // leaning beam passes through the point beside it
    [InlineData(60, 90, false)]
    public void A_turned_beam_hits_only_where_it_points(float x, float degrees, bool hit)
    {
        // The beam reaches 100 from its middle and is 3 thick to each side, so a circle of 8 is
        // hit within 11 of its line. At 45 degrees the point (0, 60) is about 42 away, while (60,
        // 60) lies right on it.
        var (beam, hears, _) = Sensor("beam", Collider.Box(200, 6));
        beam.Rotation = degrees;
        Sensor("target", Collider.Circle(8), x, 60);
        Step();
        Assert.Equal(hit, hears.Heard.Count == 1);
    }

    [Fact]
    public void Shapes_grow_with_their_objects_and_leave_when_these_move()
    {
        var (ring, hears, _) = Sensor("ring", Collider.Circle(1));
        var (target, _, _) = Sensor("target", Collider.Circle(10), 150);
        Step();
        Assert.Empty(hears.Heard);

        // The radius grows from 1 to 145, whatever the sign: 145 + 10 reaches over the distance of
        // 150, where 1 + 10 did not.
        ring.Scale = new Vector3(-145, 145, 1);
        Step();
        Assert.Equal(["+target"], hears.Heard);

        target.X = 400;
        Step();
        Assert.Equal(["+target", "-target"], hears.Heard);
    }

    [Fact]
    public void Layers_that_do_not_meet_stay_silent()
    {
        Triggers.SetMeeting(3, 4, false);
        // Both circles lie in the same place, so only their layers can keep them apart.
        var (own, hears, _) = Sensor("own", Collider.Circle(5));
        var (other, _, _) = Sensor("other", Collider.Circle(5));
        (own.Layer, other.Layer) = (3, 4);
        Step();
        // The table of layers is shared, so it is restored before the assertion can fail.
        Triggers.SetMeeting(3, 4, true);
        Assert.Empty(hears.Heard);
    }
}
