namespace Game;

/// <summary>The drones that the player keeps: a row of slots, empty or with the record of a drone.</summary>
public sealed partial class drone_script
{
    public const int drone_slots = 120;

    /// <summary>Filled slots, after <see cref="drone_inven_all_count"/>.</summary>
    public static int drone_inven_count;

    /// <summary>The drone that was made last.</summary>
    public static string drone_string_make = "";

    /// <summary>There was a free slot when it was last looked for, and the first one.</summary>
    public static bool empty_drone_inven_chk_bool;
    public int empty_drone_inven_chk_int;

    public readonly List<string> drone_all_string_list = [.. Enumerable.Repeat("", drone_slots)];
    string beyond = "";                                      // records for which there is no slot

    /// <summary>Fills the slots from the save.</summary>
    public void drone_max_set()
    {
        drone_chk(drone_equip_string);                       // whatever another save had equipped
        beyond = slot_list.fill(drone_all_string_list, game.drone_string, drone_slots);
        drone_max_set_bool = true;
        drone_inven_all_count();
    }

    public void drone_string_remake()
    {
        game.drone_string = slot_list.stored(drone_all_string_list, beyond);
        game.save_drone();
    }

    /// <summary>Makes a drone of a class and keeps it.</summary>
    public void drone_string_make_start(int class_int)
    {
        drone_string_make = drone_record.made(class_int).ToString();
        drone_insert(drone_string_make);
    }

    /// <summary>Puts a drone into the first free slot; without one it is lost. The caller saves when all is done.</summary>
    public void drone_insert(string drone_item_string)
    {
        if (!drone_max_set_bool) drone_max_set();
        drone_inven_empty_chk();
        if (!empty_drone_inven_chk_bool)
        {
            sounds.warning_sound_play();
            return;
        }
        drone_all_string_list[empty_drone_inven_chk_int] = drone_item_string;
        if (game_state == states.drone && canvas_drone.Active)
        {
            drone_slot_show(empty_drone_inven_chk_int);
            grid.flash(empty_drone_inven_chk_int);
        }
        drone_inven_all_count();
    }

    public void drone_inven_empty_chk()
    {
        int free = drone_all_string_list.IndexOf("");
        empty_drone_inven_chk_bool = free >= 0;
        if (free >= 0) empty_drone_inven_chk_int = free;
    }

    public void drone_inven_all_count()
    {
        drone_inven_count = drone_all_string_list.Count(static drone => drone != "");
        empty_drone_inven_chk_bool = drone_inven_count < drone_slots;
        drone_inven_count_text.Text = $"{drone_inven_count}/{drone_slots}";
    }
}
