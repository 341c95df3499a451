/*
 * Checks what a fight leaves on the screen: damage numbers, crates and explosions. Each test
 * enters the battle as man_pistol, starts effects through the game's singletons and lets time pass
 * with run before it looks. The effects come from pools of limited size, so some tests ask for
 * more than there are.
 */
using System.Numerics;
using Game;

public sealed class effect_tests : battle_test
{
    public effect_tests() => enter("man_pistol");

    /// <summary>
    /// Looked up anew on each use, since labels of the pool switch on and off as time passes.
    /// </summary>
    damage_num_script[] shown => damage_script.damage_script_singleton.damage_num_script_list.Where(number => number.Object.Active).ToArray();

    static void number(int amount, string kind = "yellow") => damage_script.damage_script_singleton.damage_start(amount, new(100, 0, 0), 120, kind);

    [Theory]
    [InlineData("yellow", 35, "35")]
    [InlineData("orange", 120, "CRITICAL\n120")]
    [InlineData("heal", 35, "+35")]
    [InlineData("avoid", 0, "DODGE !")]
    public void a_number_pops_up_and_shrinks_away(string kind, int amount, string text)
    {
        number(amount, kind);
        run(0.2);
        damage_num_script label = Assert.Single(shown);
        float size = label.Object.Scale.X, height = label.Object.Y;
        Assert.Equal(text, label.damage_text.Text);
        Assert.InRange(height, 90, 200);

        run(0.3);
        // After 0.5 seconds the label is smaller and higher than after 0.2, and after a full
        // second it is gone.
        Assert.True(label.Object.Scale.X < size && label.Object.Y > height);
        run(0.5);
        Assert.Empty(shown);
    }

    [Fact]
    public void numbers_cover_neither_each_other_nor_the_squad()
    {
        Vector3 body = leader.Object.Position;
        // Numbers 0, 3 and 6 are the large critical ones with two lines, the other four are plain.
        for (int i = 0; i < 7; i++) damage_script.damage_script_singleton.damage_start(100 + i, body, 60, i % 3 == 0 ? "orange" : "yellow");
        run(0.45);
        Assert.Equal(7, shown.Length);
        foreach (damage_num_script number in shown)
        {
            // The strip kept free is 40 wide to either side of the leader and ends 130 above his
            // position.
            Assert.False(MathF.Abs(number.Object.X - body.X) < 40 && number.Object.Y < body.Y + 130, "over the leader");
            Assert.All(shown.Where(other => other != number), other =>
                Assert.True(MathF.Abs(other.Object.X - number.Object.X) > 40 || MathF.Abs(other.Object.Y - number.Object.Y) > 20));
        }
    }

    [Fact]
    public void more_numbers_than_labels_are_dropped()
    {
        for (int i = 0; i < 80; i++) number(i);
        run(0.2);
        // All 80 are asked for at once; 50 get a label and the other 30 are left out.
        Assert.Equal(50, shown.Length);
    }

    [Fact]
    public void nothing_is_shown_for_a_dead_leader()
    {
        leader.hp_now = 0;
        number(5);
        run(0.2);
        Assert.Empty(shown);
    }

    [Theory]
    [InlineData("gold", 5, 9)]
    [InlineData("iron", 3, 6)]
    public void a_crate_opens_after_its_hits(string kind, int fewest, int most)
    {
        box_hit_script crate = game.bg_obj_bg_manager.box_obj_box_hit_script[1];
        crate.Object.Position = leader.Object.Position + new Vector3(250, 0, 0);
        crate.Object.Active = true;
        // This draws the number of hits the crate takes, so the loop below has to read
        // drop_max_int afterwards.
        crate.box_first_set(kind);
        Assert.InRange(crate.drop_max_int, fewest, most);

        for (int hit = 1; hit < crate.drop_max_int; hit++)
        {
            // The crate stands 250 to the right and angle 0 flies that way; 0.2 seconds are enough
            // to arrive and count one hit.
            game.bullet_set_bullet_manager.bullet_start(1, 0, leader.Object.Position, 30, "girl_uzi");
            run(0.2);
            Assert.Equal((hit, true), (crate.box_hit_int, crate.this_BoxCollider2D.Enabled));
        }
        crate.box_hit(3);                                    // a heavy hit spills no more than what is left
        // With 5 hits to take, four shots leave one; a hit of 3 brings the count to 5 and not 7.
        // The collider goes off at once, while the crate has 2.5 seconds to vanish.
        Assert.Equal((crate.drop_max_int, false), (crate.box_hit_int, crate.this_BoxCollider2D.Enabled));
        run(2.5);
        Assert.False(crate.Object.Active);
    }

    [Fact]
    public void explosions_beyond_the_pool_are_not_shown()
    {
        effect_pool explosions = effect_skill_script.effect_skill_script_singlton.ground_bomb;
        for (int i = 0; i < 21; i++) effect_skill_script.effect_skill_script_singlton.ground_bomb_ParticleSystem_start(new(i, 0, 0));
        Assert.Equal(19, explosions[19].Object.X);
        // Starts 0 to 19 fill the entries in order. Had the last one wrapped around, entry 0 would
        // stand at X 20.
        Assert.Equal(0, explosions[0].Object.X);
    }
}
