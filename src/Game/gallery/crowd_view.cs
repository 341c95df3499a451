/*
 * Fills one scene with running figures, flying shots, damage numbers and the battle interface, as
 * a load to measure. The show method builds it all in the callback given to gallery.scene; from
 * then on walker and flying_shot keep it moving. Both wrap their x through around, so figures and
 * shots never leave for good. The shots share one list of labels and reuse them, so these scripts
 * create no objects while running.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>As much as a battle ever holds: what tools/Bench measures.</summary>
static class crowd_view
{
    const float half_width = 950, lowest = -420, highest = 60;
    const int shots_layer = 11, number_count = 40;

    static readonly string[] effects = ["muzzle_orange", "blood", "ground_fire", "hit_flash"];

    public static void show(gallery_options options)
    {
        int hunters = options.number("hunters", 6), monsters = options.number("monsters", 60), shots = options.number("shots", 300);
        gallery.scene("crowd", root =>
        {
            new SceneObject("camera", root).Add<Camera>().Background = Color.Hex("#6d6480");
            // Skins alternate between friend_01_a and friend_02_a. Hunters line up leftwards from
            // -300; from the ninth on they start beyond the left edge and are wrapped in on their
            // first frame.
            for (int i = 0; i < hunters; i++) figure(root, "friend_0", $"friend_0{i % 2 + 1}_a", -300 - i * 90, armed: true);
            for (int i = 0; i < monsters; i++) figure(root, "monster_1", "", Rng.Range(-half_width, half_width), armed: false);

            List<Label> numbers = [];
            for (int i = 0; i < number_count; i++)
            {
                var place = new SceneObject("number", root) { Order = 100, Position = at(Rng.Range(-half_width, half_width)) };
                Label number = place.Add<Label>();
                number.FontSize = 32;
                number.Text = "0";
                numbers.Add(number);
            }
            for (int i = 0; i < shots; i++)
            {
                var shot = new SceneObject("shot", root) { Layer = shots_layer, Position = at(Rng.Range(-half_width, half_width)) };
                shot.Add(new Sprite("effects/shot/orange"));
                shot.Add(Collider.Circle(10));
                shot.Add(new flying_shot { numbers = numbers });
            }
            battle_hud.build(root);
        });
    }

    static void figure(SceneObject root, string data, string skin, float x, bool armed)
    {
        // The tag "monster" is what flying_shot looks for on contact, so hunters are hit without
        // showing a number.
        var figure = new SceneObject(armed ? "hunter" : "monster", root) { Tag = armed ? "man_1" : "monster", Position = at(x) };
        figure.Add(new Sprite("shadow"));
        figure.Add(Collider.Capsule(50, 110, new(0, 55)));
        figure.Add(new walker { speed = Rng.Range(30f, 90) * (armed ? 1 : -1) });

        // A negative x scale mirrors the skeleton, so that monsters face left, the way they walk.
        var body = new SceneObject("body", figure) { Scale = new(armed ? 300 : -300, 300, 300) };
        Skeleton skeleton = body.Add(new Skeleton { DataName = data, SkinName = skin });
        skeleton.Set(0, "run", true);
        // A random start time keeps the figures from running in step.
        skeleton.SetTime(0, Rng.Range(0f, 1));
        if (!armed) return;

        // Aiming and shooting go on tracks of their own, so the run on track 0 continues beneath
        // them.
        skeleton.Set(1, "aim", true);
        skeleton.Set(2, "shoot", true);
        for (int i = 0; i < effects.Length; i++)
            new SceneObject("effect", figure) { Position = new(60 + i * 40, 60, -1) }.Add(new Particles(effects[i]));
    }

    // z equals y: a lower figure stands in front.
    static Vector3 at(float x)
    {
        float y = Rng.Range(lowest, highest);
        return new(x, y, y);
    }

    /// <summary>Walks across the picture and comes in again on the other side.</summary>
    sealed class walker : SceneScript
    {
        public float speed;
        float effect_time;

        public override void Frame()
        {
            // The figure's own children hold the particles; the body has none, which is why the
            // call below allows for null.
            Object.X = around(Object.X + speed * Time.Delta);
            effect_time += Time.Delta;
            if (effect_time < 0.25f) return;

            effect_time = 0;
            foreach (SceneObject child in Object.Children) child.Get<Particles>()?.Play();
        }
    }

    /// <summary>Flies on for ever and shows a number where it hits a monster.</summary>
    sealed class flying_shot : SceneScript
    {
        const float speed = 900;

        public List<Label> numbers = null!;
        /// <summary>
        /// Static, so all shots take labels in turn from one counter, and the 41st hit moves the
        /// first label again.
        /// </summary>
        static int next;

        public override void PhysicsStep() => Object.X = around(Object.X + speed * Time.StepSeconds);

        public override void ContactEnter(Collider other)
        {
            if (other.Object.Tag != "monster") return;

            Label number = numbers[next++ % numbers.Count];
            number.Object.Position = Object.Position + new Vector3(0, 90, 0);
            // The counter has already moved on: the first hit uses label 0 but text 1, "128".
            number.Text = damages[next % damages.Length];
        }

        static readonly string[] damages = ["117", "128", "342", "96"];
    }

    /// <summary>
    /// Shifts by one full width and keeps the overshoot: 960 becomes -940. One shift is enough only
    /// while a step is shorter than the width.
    /// </summary>
    static float around(float x) => x > half_width ? x - 2 * half_width : x < -half_width ? x + 2 * half_width : x;
}
