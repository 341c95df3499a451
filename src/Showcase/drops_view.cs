namespace Showcase;

/// <summary>Pickups fall beside a squad that stands still.</summary>
static class drops_view
{
    const float beside_x = 420, shower_step = 0.05f;

    public static void show(gallery_options options)
    {
        string[] what = options.text("what", "gold,iron,dna,power_up,item_c,item_b,item_a,item_s,item_ss,artifact_7,supply_4_hp,friend_lvup_girl_uzi").Split(',');
        int times = options.number("times", 1);
        float x = options.real("x", beside_x);
        new battle_setup("item_box", options.number("zone", 1), cleared: 0, hard: false, level: 1, gear: 0, seconds: 0, auto: false, "man_pistol", "girl_uzi").start();
        while (game_state != states.battle) Simulation.Frame();
        Simulation.Run(1);

        game.monster_all_hide();
        game.StartRoutine(drop_corou());

        IEnumerator<Wait> drop_corou()
        {
            for (int i = 0; i < times * what.Length; i++)
            {
                items.item_drop(what[i % what.Length], game.man_1_obj.X + x, game.man_1_obj.Y, game.man_1_obj.Y);
                yield return Wait.Seconds(shower_step);
            }
        }
    }
}
