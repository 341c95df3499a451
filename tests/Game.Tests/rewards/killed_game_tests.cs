/*
 * Checks that a purchase reaches the save file as a whole. Each case prepares an offer, opens a
 * real save file, buys, and copies the file's bytes whenever they change between frames.
 * Afterwards the game is started from each copy and its possessions are written as one line of
 * text. That line has to equal the state before the purchase or the one after it; anything in
 * between would mean payment and goods were stored apart.
 */
using Showcase;
using Engine;
using Game;
using static Game.game_manager;

/// <summary>The game may be killed in any frame: the next start finds a payment with what it has bought, or neither.</summary>
public sealed class killed_game_tests : game_test
{
    const string offered = "supply_1_atk";
    /// <summary>
    /// The process id keeps test runs that go on at the same time out of each other's files.
    /// </summary>
    static readonly string folder = Path.Combine(Path.GetTempPath(), $"killed_game_{Environment.ProcessId}");

    static game_manager player => game_manager_singleton;
    static ui_script ui => player.ui_manager_ui_script;
    static shop_script shop => player.shop_shop_script;

    /// <summary>
    /// Each entry holds what sets up the offer, what pays for it, and how many seconds to watch,
    /// long enough for the purchase to play out.
    /// </summary>
    static readonly Dictionary<string, (Action prepare, Action buy, double seconds)> purchases = new()
    {
        ["the DNA wheel"] = (static () => ui.canvas_open("dna_roll"), static () => ui.dna_change_start_click(), 1),
        ["ten boxes"] = (static () => shop.shop_item_get_pop_open("gem"), static () => shop.item_get_start(10), 1),
        ["a hunter"] = (static () => shop.friend_get_pop_open(), static () => shop.friend_get_click(), 2),
        ["a supply on the street"] = (offer_supply, static () => player.box_select_manager_script.select_drop("select_box_1"), 3),
        ["a better chest"] = (win_chest, static () => ui.box_open_pop_click("item_gem"), 5),
        ["getting up"] = (fall, static () => player.player_chk_manager_player_chk_script.revive_start(), 0.1),
    };

    /// <summary>
    /// The theory gets only the names and looks up the delegates itself, which keeps each case
    /// readable in the test list.
    /// </summary>
    public static TheoryData<string> names => new(purchases.Keys);

    public override void Dispose()
    {
        // The settings go back to memory before the folder with their file is deleted.
        Settings.UseMemory();
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(names))]
    public void no_payment_is_torn_from_what_it_has_bought(string name)
    {
        (Action prepare, Action buy, double seconds) = purchases[name];
        Device.Services.SignIn(static _ => { });
        db_script.online_chk_bool = true;
        run(1.5);
        game.gem_plus(5000);
        game.dna_plus(5000);
        prepare();
        // The file is opened only after the preparation, so the first copy holds the state just
        // before the purchase and no step leading up to it.
        Settings.Open(Path.Combine(folder, "save.db"));
        Settings.Set("TUTORIAL_CHK_INT", 2);
        game.save_game();

        List<byte[]> kills = [stored()];
        buy();
        watch(seconds);
        // Some purchases leave their goods lying on the street; they belong to the player only
        // once picked up, so they are collected before the last copy.
        foreach (item_script pickup in Scenes.Root.all<item_script>().Where(static pickup => pickup.Object.Active)) pickup.item_get();
        watch(1);
        game.save_game();
        kills.Add(stored());

        // Runs after all copies are made, because each restart replaces the running game and the
        // open settings.
        string[] found = [.. kills.Select(found_after)];
        // Guards the next check: if the purchase did nothing, first and last would be equal and
        // every copy would pass.
        Assert.NotEqual(found[0], found[^1]);
        Assert.All(found, each => Assert.Contains(each, new[] { found[0], found[^1] }));

        void watch(double seconds)
        {
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                // A copy is kept only when the bytes differ from the last one, which spares a
                // restart for each unchanged frame.
                if (stored() is var now && !now.SequenceEqual(kills[^1])) kills.Add(now);
                Simulation.Frame();
            }
        }
    }

    static byte[] stored()
    {
        // Writing goes on in the background; without the wait the file could lack what the game
        // has already handed over.
        Settings.WaitForWriter();
        return File.ReadAllBytes(Path.Combine(folder, "save.db"));
    }

    /// <summary>All that money and power points can buy, as the next start has it.</summary>
    string found_after(byte[] killed)
    {
        string file = Path.Combine(folder, "killed.db");
        // The settings let go of the file from the previous round before it is overwritten. Static
        // state is then restored, since it would otherwise survive into a start that should know
        // only the file.
        Settings.UseMemory();
        File.WriteAllBytes(file, killed);
        Settings.Open(file);
        static_state.restore();
        start();
        return $"gems {game.gem_total}, gold {game.gold_total}, iron {game.iron_total}, DNA {game.dna_total}, stones {game.stone_total}, tickets {free_item_ticket} {free_drone_ticket}, "
            + $"points {game.power_point_now}, revivals {game.man_revive_chk_string}, alive {game.man_2_hunter_script.hp_now > 0}, "
            + $"hunters {hunter_get_string}, bag {game.inven_string}, supplies {game.supply_string}";
    }

    // ---- on the street and on the map

    static void win(string cell)
    {
        // Enters the cell as a real battle and clears it by hiding the monsters, which leaves the
        // game in the state after a victory.
        new battle_setup(cell, 1, cleared: 3, hard: false, level: 3, gear: 0, seconds: 0, auto: false, ["man_pistol", "girl_uzi"]).enter();
        run(8);
        player.monster_all_hide();
        ui.battle_clear();
        run(4);
        map_now_string = string.Concat(Enumerable.Repeat("no_way,", map_cell.count));    // or the next start would end the run
    }

    static void offer_supply()
    {
        win("monster");
        // Five points cover the price of 2, and the box's content is set by hand so that the offer
        // does not depend on chance.
        player.power_point_now = 5;
        choice_box box = player.box_select_manager_script.boxes[1];
        (box.what_string, box.cost) = (offered, 2);
    }

    static void win_chest()
    {
        win("item_box");
        // The selected box must be known before the popup opens, as a tap on it would have done.
        ui.box_open_select_obj = ui.box_obj.Object;
        ui.box_open_pop_open("item_gem");
    }

    static void fall()
    {
        win("monster");
        ui.canvas_battle_clear_click();
        run(2);
        // The second hunter has to be down before the revive button is used on him.
        player.man_2_hunter_script.hp_now = 0;
        player.player_chk_manager_player_chk_script.revive_btn_click(2);
    }
}
