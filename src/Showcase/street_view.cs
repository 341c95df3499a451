namespace Showcase;

/// <summary>Hunters hold a street in the evening sun: the look of a battle from near by, without its rules.</summary>
static class street_view
{
    const float figure_scale = 450;          // half as large again as in a battle
    const float shot_reach = 900, row_height = 70;

    static readonly (string data, string skin, string muzzle, float x, float y, float pause)[] squad =
    [
        ("friend_0", "friend_01_b", "muzzle_orange", -250, 0, 0.34f),
        ("friend_0", "friend_02_b", "muzzle_orange", -440, 120, 0.2f),
        ("friend_1", "friend_05_b", "muzzle_shotgun", -500, -45, 0.8f),
        ("friend_1", "friend_03_b", "muzzle_orange", -640, 50, 0.14f),
    ];

    static readonly string[] townspeople = ["zombie_01", "zombie_03", "zombie_04", "zombie_05", "zombie_06", "zombie_07", "zombie_08"];

    public static void show(gallery_options options)
    {
        int hunters = Math.Clamp(options.number("hunters", 4), 1, squad.Length), monsters = options.number("monsters", 7);
        gallery.scene("street", root =>
        {
            // The street's upper edge, where the houses begin.
            var eye = new SceneObject("camera", root) { Position = new(0, 190, 0) };
            eye.Add(new Camera { Size = 350 });
            new SceneObject("street", root) { Position = new(320, -210, 9000) }.Add(new Sprite("stages/bg_1_1/tile"));
            new SceneObject("dust", eye) { Position = new(0, 0, -9000) }.Add(new Particles("dust_motes") { PlaysWhenShown = true });
            root.Canvas("light", 5).Image("vignette", "title/street/vignette");

            List<street_monster> crowd = [];
            for (int i = 0; i < monsters; i++)
            {
                SceneObject place = figure(root, "monster_1", townspeople[i % townspeople.Length], 180 + i * 130, i * 3 % 7 * 33 - 60, -1, out Skeleton body);
                SceneObject number = new("number", root) { Active = false };
                Label caption = number.Add(new Label { FontSize = 40 });
                crowd.Add(place.Add(new street_monster { body = body, number = caption, hit = effect(place, "blood", new(0, 80, -1)) }));
            }
            foreach (var (data, skin, muzzle, x, y, pause) in squad.Take(hunters))
            {
                SceneObject place = figure(root, data, skin, x, y, 1, out Skeleton body);
                body.Set(1, "aim", true);
                place.Add(new street_hunter { body = body, crowd = crowd, flash = effect(place, muzzle, default), pause = pause });
            }
        });
    }

    static SceneObject figure(SceneObject root, string data, string skin, float x, float y, int side, out Skeleton body)
    {
        var place = new SceneObject(skin, root) { Position = new(x, y, y) };
        place.Add(new Sprite("shadow") { Size = new(145, 45), Color = Color.Black.WithAlpha(0.8f) });
        var inner = new SceneObject("body", place) { Scale = new(side * figure_scale, figure_scale, figure_scale) };
        body = inner.Add(new Skeleton { DataName = data, SkinName = skin });
        body.Set(0, "idle", true);
        return place;
    }

    static Particles effect(SceneObject parent, string name, Vector3 position) =>
        new SceneObject(name, parent) { Position = position, Scale = new(1.4f, 1.4f, 1) }.Add(new Particles(name));

    /// <summary>Shoots at the nearest monster in its row.</summary>
    sealed class street_hunter : SceneScript
    {
        public Skeleton body = null!;
        public Particles flash = null!;
        public List<street_monster> crowd = null!;
        public float pause;

        public override void FirstFrame() => StartRoutine(shoot_corou());

        IEnumerator<Wait> shoot_corou()
        {
            while (true)
            {
                yield return Wait.Seconds(pause * Rng.LooksRange(0.8f, 1.3f));

                street_monster? target = crowd.Where(in_reach).MinBy(each => each.Object.X);
                if (target == null) continue;

                body.Set(2, "shoot", false);
                flash.Object.WorldPosition = new(body.BonePlace("muzzle"), Object.Position.Z - 1);
                flash.Play();
                target.take_hit();
            }
        }

        bool in_reach(street_monster each) => each.lives && each.Object.X < Object.X + shot_reach && MathF.Abs(each.Object.Y - Object.Y) < row_height;
    }

    /// <summary>Comes from the right, falls after some hits and comes again.</summary>
    sealed class street_monster : SceneScript
    {
        const float speed = 75, nearest = 20, start = 900;
        const int toughness = 7;

        public Skeleton body = null!;
        public Label number = null!;
        public Particles hit = null!;
        int hits;

        public bool lives => hits < toughness;

        public override void FirstFrame()
        {
            body.Set(0, "walk", true);
            body.SetTime(0, Rng.LooksRange(0f, 0.4f));
        }

        public override void Frame()
        {
            body.FillPhase = Ease.Step(body.FillPhase, 0, Time.Delta * 5);
            if (lives && Object.X > nearest) Object.X -= speed * Time.Delta;
        }

        public void take_hit()
        {
            hits++;
            body.FillPhase = 0.7f;
            hit.Play();
            bool heavy = hits % 4 == 0;
            number.Text = heavy ? $"<color='#FFB02E'><size='58'>{Rng.LooksRange(280, 400)}!</size></color>" : Rng.LooksRange(90, 140).ToString();
            number.Object.Active = false;
            number.Object.Active = true;
            number.Object.StartRoutine(number_corou());
            if (!lives) StartRoutine(fall_corou());
        }

        IEnumerator<Wait> number_corou()
        {
            number.Object.Position = Object.Position + new Vector3(Rng.LooksRange(-30f, 30), 200, -900);
            for (float age = 0; age < 0.7f; age += Time.Delta)
            {
                number.Object.Y += 60 * Time.Delta;
                number.Color = Color.White.WithAlpha(Math.Min(1, (0.7f - age) * 5));
                float size = 1 + Math.Max(0, 0.12f - age) * 5;
                number.Object.Scale = new(size, size, 1);
                yield return Wait.NextFrame;
            }
            number.Object.Active = false;
        }

        IEnumerator<Wait> fall_corou()
        {
            body.Set(0, "groggy", false);
            yield return Wait.Seconds(1.2f);

            Object.X = start + Rng.LooksRange(0f, 200);
            hits = 0;
            body.Set(0, "walk", true);
        }
    }
}
