namespace Showcase;

/// <summary>The drone screen and its workshop.</summary>
static class drone_views
{
    static readonly string[] types = drone_kind.names;

    public static void show(gallery_options options) => screen_views.show_main(options, game =>
    {
        drone_script drones = game.drone_manager_drone_script;
        Rng.Rules = new(options.number("seed", 3));
        for (int i = 0; i < options.number("drones", 40); i++) drones.drone_string_make_start(1 + i % 5);
        drones.drone_all_string_list[0] = "5L_ice_23_x_x_2/a9/e27/d14/g30/h20";
        drones.drone_all_string_list[1] = "3S_fire_5_x_x_0/b7/c9";
        drones.drone_all_string_list[2] = "5S_rocket_19_x_x_0/b7/c9/h15/a10/h20";
        game_manager.drone_equip_string = options.text("equipped", "4S_rocket_6_x_x_0/b7/e22/h15/c10");
        ui.canvas_open("drone");
        Simulation.Run(0.3);
        switch (options.text("state"))
        {
            case "view": drones.drone_click(1); break;
            case "sale":
                drones.drone_click(5);
                drones.drone_delete_pop_open();
                break;
            case "all": drones.drone_all_remove_broken_pop_open(); break;
            case "level": drones.upgrade_click_drone("equip"); break;
            case "star": upgrade(3); break;
            case "class":
                upgrade(2);
                game.upgrade_drone_manager_upgrade_drone_script.class_up_left_pop_open();
                break;
        }

        void upgrade(int number)
        {
            drones.drone_click(number);
            drones.upgrade_click_drone("inven");
        }
    });
}
