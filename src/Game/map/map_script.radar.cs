namespace Game;

/// <summary>Help from afar: a radar that looks through the fog, and boxes that are called onto the map.</summary>
public sealed partial class map_script
{
    const int radar_gems = 200;

    // set by the scene
    public SceneObject rader_pop_obj = null!, force_call_ruok_pop = null!;
    public Particles rader_particle = null!;

    // ---- radar

    public void rader_pop_open()
    {
        sounds.score_up_play();
        rader_pop_obj.Active = true;
        lead_back(rader_pop_obj);
    }

    public void rader_pop_close()
    {
        sounds.score_up_play();
        rader_pop_obj.Active = false;
    }

    public void rader_ok()
    {
        if (game.gem_total < radar_gems)
        {
            game.gem_no();
            return;
        }
        sounds.alarm_play();
        game.gem_plus(-radar_gems);
        map_scan();
        rader_pop_obj.Active = false;
        game.db_manager_db_script.db_gem_use("rader_scan_200");
    }

    /// <summary>Lifts the fog from what is worth a way, until the map is looked at anew.</summary>
    void map_scan()
    {
        rader_particle.Play();
        foreach (map_car_move_clear cell in map_icon_list)
        {
            if (cell_kind.of(board!.cells[cell.map_number]).has(cell_trait.on_radar)) cell.fog_set(false);
        }
    }

    // ---- a box for a power point

    public void force_call_pop_open()
    {
        if (game.power_point_now <= 0)
        {
            StartRoutine(power_point_no_map_corou());
            return;
        }
        sounds.score_up_play();
        force_call_ruok_pop.Active = true;
    }

    public void force_call_pop_click()
    {
        if (game.power_point_now <= 0)
        {
            StartRoutine(power_point_no_map_corou());
            return;
        }
        ui.power_point_plus(-1);
        force_call_ruok_pop.Active = false;
        game.box_select_manager_script.force_box_show();
    }

    public void force_call_pop_close()
    {
        sounds.score_up_play();
        force_call_ruok_pop.Active = false;
    }

    public IEnumerator<Wait> power_point_no_map_corou()
    {
        sounds.warning_sound_play();
        for (int flash = 0; flash < 2; flash++)
        {
            map_power_point_text.Color = color_red;
            yield return wait_01;
            map_power_point_text.Color = color_white;
            if (flash == 0) yield return wait_01;
        }
    }
}
