namespace Showcase;

/// <summary>Grants, achievements, artifacts and the shop, each in the states that a player meets.</summary>
static class reward_views
{
    const string some_won = "ok1_ok14_ok11_ok25_ok33_ok22_ok46_";
    const string some_artifacts = "artifact_1_15,artifact_4_3,artifact_6_2,artifact_8_3,artifact_11_1,artifact_13_4,artifact_19_6,artifact_17_1";

    public static readonly IReadOnlyList<gallery_view> all =
    [
        new("grant", "the popup of a grant: what=friend_girl_archer|achieve_33|artifact_7", options => show(options, game =>
            game.achieve_manager_achieve_script.achieve_pop_start(options.text("what", "friend_girl_archer")))),
        new("achieve", "the list of achievements", options => show(options, static game => game.achieve_manager_achieve_script.achieve_open())),
        new("daily", "the tasks of the day and the bonus for the time played: take=3 late=1 (the day has changed during the run)", options => show(options, game => daily_open(options.number("take", 0), options.number("late", 0) == 1))),
        new("artifact", "the artifacts: view=8", options => show(options, game =>
        {
            game.artifact_manager_script.artifact_canvas_open();
            if (options.number("view", 0) is var number and > 0) game.artifact_manager_script.artifact_click(number);
        })),
        new("shop", "the shop: pop=item|drone|exchange|recruit kind=gem|gold buy=10 look=1", options => show(options, game => shop_open(game, options))),
    ];

    static void show(gallery_options options, Action<game_manager> open) => screen_views.show_main(options, game =>
    {
        achieve_script achievements = game.achieve_manager_achieve_script;
        achievements.achieve_string = some_won;
        achievements.achieve_up_chk();
        game.artifact_string = some_artifacts;
        ui.lock_ui_chk();
        game.gem_plus(12_000);
        db_script.online_chk_bool = true;
        Device.Services.SignIn(static _ => { });
        open(game);
    });

    static void daily_open(int take, bool is_late)
    {
        achieve_script achievements = game.achieve_manager_achieve_script;
        (db_script.time_left_final, db_script.game_connect_min_int) = ("5 : 12", 96);
        achievements.day_achieve_boss_kill_bool = achievements.day_achieve_team_5_bool = achievements.day_achieve_pass_paper_bool = true;
        clear_map_int = 26;
        achievements.day_achieve_ok();
        if (is_late) achievements.day_achieve_reset();
        achievements.day_achieve_open();
        if (take > 0) achievements.day_achieve_click(achievements.day_achieve_obj_list[take].Object);
    }

    static void shop_open(game_manager game, gallery_options options)
    {
        shop_script shop = game.shop_shop_script;
        game.free_item_ticket_plus(3);
        shop.canvas_shop_open();
        string kind = options.text("kind", "gem");
        int buy = options.number("buy", 0), look = options.number("look", 0);
        switch (options.text("pop", ""))
        {
            case "item":
                shop.shop_item_get_pop_open(kind);
                if (buy > 0) shop.item_get_start(buy);
                if (look > 0) shop.item_chk_pop_open(look);
                break;
            case "drone":
                shop.shop_drone_get_pop_open(kind);
                if (buy > 0) shop.drone_get_start(buy);
                if (look > 0) shop.drone_chk_pop_open(look);
                break;
            case "exchange":
                shop.shop_gold_buy_pop_open();
                shop.shop_gold_buy_click(2);
                break;
            case "recruit": shop.friend_get_pop_open(); break;
        }
    }
}
