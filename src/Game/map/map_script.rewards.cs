/*
 * Hands out what a map cell gives on the spot: gold, iron or DNA, the hint paper, or healing for
 * the squad. A currency starter leads to currency_corou, which fills map_car_load and moves it
 * unit by unit onto pooled icons that fly to the counter. What is still owed thus lies in two
 * places, the load and the icons, and rewards_on_way adds them up. reward_icons_settle ends the
 * flights early, while reward_store_corou waits for their end and then saves.
 * map_car_drop_obj_install_delay_corou must have filled the pools before the first currency drop.
 */
namespace Game;

/// <summary>What cells give on the spot: icons that jump out of the car and fly to their counters, and the healing.</summary>
public sealed partial class map_script
{
    /// <summary>
    /// One drop sends at most 25 + 1 icons, which a pool of 30 can serve; with most_icons at 30 or
    /// more, currency_corou could index past the pool's end.
    /// </summary>
    const int icons_a_pool = 30, most_icons = 25, heal_percent = 20;
    const float face_step = 60;

    // set by the scene
    public map_car_drop map_car_gold_obj = null!, map_car_iron_obj = null!, map_car_dna_obj = null!, map_car_hint_paper_obj = null!;   // templates, but for the paper
    public SceneObject left_paper_obj = null!, map_car_man_obj = null!, map_car_man_obj_1 = null!;
    public Image[] map_car_man_Image = [];
    public Particles map_car_hp_particle = null!;

    readonly List<map_car_drop> map_gold_obj_list = new(icons_a_pool), map_iron_obj_list = new(icons_a_pool), map_dna_obj_list = new(icons_a_pool);
    /// <summary>
    /// The first is up from the start of a drop until wait_03 after its last icon; the second keeps
    /// another healing from starting the faces' animation again.
    /// </summary>
    bool car_drop_bool, hp_ani_bool;

    /// <summary>What has not jumped out of the car yet.</summary>
    (string money, int count) map_car_load;

    /// <summary>What the last cells have given and the counters do not know yet.</summary>
    internal int rewards_on_way => map_car_load.count + reward_icons.Count(static icon => icon.is_owed);

    /// <summary>
    /// Evaluated anew at each use, so it takes in clones added since; before the pools are filled
    /// it holds just the paper.
    /// </summary>
    IEnumerable<map_car_drop> reward_icons => map_gold_obj_list.Concat(map_iron_obj_list).Concat(map_dna_obj_list).Append(map_car_hint_paper_obj);

    IEnumerator<Wait> map_car_drop_obj_install_delay_corou()
    {
        yield return wait_02;

        // One pool a step with a wait after each, so that the 90 clones are not all made at once.
        foreach ((map_car_drop template, List<map_car_drop> pool) in new[]
            { (map_car_gold_obj, map_gold_obj_list), (map_car_iron_obj, map_iron_obj_list), (map_car_dna_obj, map_dna_obj_list) })
        {
            for (int i = 0; i < icons_a_pool; i++) pool.Add(template.Object.Clone().Get<map_car_drop>()!);
            yield return wait_0033;
        }
    }

    /// <summary>
    /// Does more than its name says: iron, DNA and the paper are hidden too, and the rest of the
    /// load is credited.
    /// </summary>
    public void map_drop_gold_all_hide() => reward_icons_settle();

    /// <summary>Whatever is still on its way has arrived.</summary>
    void reward_icons_settle()
    {
        // Units that have no icon yet are credited directly. The count of 0 then also ends the
        // loop of a currency_corou still running, so that they are not sent as well.
        map_car_drop.credit(map_car_load.money, map_car_load.count);
        map_car_load.count = 0;
        foreach (map_car_drop icon in reward_icons) icon.hide_obj();
    }

    /// <summary>The cell is stored as taken already: what it gives must not wait for the next save.</summary>
    IEnumerator<Wait> reward_store_corou()
    {
        while (map_car_load.count > 0 || reward_icons.Any(static icon => icon.Object.Active)) yield return Wait.NextFrame;
        game.save_game();
    }

    static void icon_send(map_car_drop icon, SceneObject counter, string what)
    {
        Vector3 goal = counter.WorldPosition;
        icon.item_drop(goal.X, goal.Y, goal.Z, what, "map");
    }

    // ---- gold, iron and DNA

    public IEnumerator<Wait> map_car_coin_start_corou()
    {
        // This method is no iterator: the sound plays at the call, while the body of
        // currency_corou waits until the returned routine is stepped.
        sounds.gold_many_play();
        return currency_corou("gold", map_gold_obj_list, achieve_script.map_gold_plus_int, game.gold_total_obj);
    }

    public IEnumerator<Wait> map_car_iron_start_corou()
    {
        sounds.item_get_play();
        return currency_corou("iron", map_iron_obj_list, achieve_script.map_iron_plus_int, game.iron_total_obj);
    }

    public IEnumerator<Wait> map_car_dna_start_corou()
    {
        sounds.item_get_play();
        return currency_corou("dna", map_dna_obj_list, achieve_script.map_dna_plus_int, game.dna_total_obj);
    }

    IEnumerator<Wait> currency_corou(string money, List<map_car_drop> pool, int bonus, SceneObject counter)
    {
        car_drop_bool = true;
        // A draw of 12 with bonus 1 in zone 2 gives 12 + 3 + 2 = 17, and 18 with the one added
        // after the cap.
        map_car_load = (money, Math.Min(Rng.Range(10, 15) + 3 * bonus + zone_now_int, most_icons) + 1);
        for (int icon = 0; map_car_load.count > 0; icon++)
        {
            // Leaves the load in the same step in which its icon sets off, with no wait between,
            // so that rewards_on_way does not lose it.
            map_car_load.count--;
            icon_send(pool[icon], counter, money);
            yield return wait_0033;
        }
        yield return wait_03;
        car_drop_bool = false;
    }

    // ---- the hint to the gate's code

    public IEnumerator<Wait> map_car_hint_paper_start_corou()
    {
        car_drop_bool = true;
        sounds.gem_play();
        // A single scene object instead of a pool, and not part of map_car_load.
        icon_send(map_car_hint_paper_obj, left_paper_obj, map_token.hint_kind);
        yield return wait_03;

        car_drop_bool = false;
        achieve_script achievements = game.achieve_manager_achieve_script;
        achievements.day_achieve_pass_paper_bool = true;
        achievements.day_achieve_ok();
    }

    // ---- healing

    public IEnumerator<Wait> map_car_hp_start_corou()
    {
        int members = 0;
        // All faces are blanked first, because the loop below fills them from the front without
        // gaps and a smaller squad would keep old ones at the end.
        foreach (Image face in map_car_man_Image) face.Picture = pictures.empty_sprite;
        foreach (int slot in game.filled_slots(squad_slots))
        {
            hunter_script member = game.man_hunter_script[slot];
            map_car_man_Image[members++].Picture = face_of(game.man_string[slot].Split('*')[0]);
            member.heal_start(heal_percent);
        }
        // Centres the row: three faces shift it by -30 * 2 = -60, a single one by 0.
        map_car_man_obj_1.X = -face_step / 2 * (members - 1);
        sounds.potion_play();
        // Checked only after the healing, so a second healing during the animation still counts
        // and renews the faces.
        if (hp_ani_bool) yield break;                        // the first group of faces is still up

        const float low = 20, high = 50;
        hp_ani_bool = map_car_man_obj.Active = map_car_hp_particle.Object.Active = true;
        map_car_hp_particle.Play();
        map_car_man_obj.Position = new(0, low, 0);
        map_car_man_obj.Scale = Vector3.Zero;
        while (map_car_man_obj.Y <= high)
        {
            // The goal lies 3 beyond the height that ends the loop, so that an easing which slows
            // down near its goal still passes it; the way down does the same with 17 and 20.
            faces_move(high + 3, 1);
            yield return Wait.NextFrame;
        }
        yield return wait_1;

        while (map_car_man_obj.Y >= low)
        {
            faces_move(low - 3, 0);
            yield return Wait.NextFrame;
        }
        hp_ani_bool = map_car_man_obj.Active = map_car_hp_particle.Object.Active = false;

        void faces_move(float height, float scale)
        {
            map_car_man_obj.Y = Ease.Toward(map_car_man_obj.Y, height, 10 * Time.Delta);
            map_car_man_obj.Scale = Ease.Toward(map_car_man_obj.Scale, new Vector3(scale), 10 * Time.Delta);
        }
    }
}
