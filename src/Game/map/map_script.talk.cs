namespace Game;

/// <summary>The leader hears a battle robot's signal on the first map, and tells where to go.</summary>
public sealed partial class map_script
{
    const float signal_aside = 220, signal_top = 150, signal_bottom = -80;   // at the edge of the map, above what is said

    /// <summary>The talk is due when the map opens next.</summary>
    public static bool zone_1_robot_talk_bool;

    // set by the scene
    public SceneObject no_tab_left_obj = null!, zone_1_robot_arrow_obj = null!, zone_1_robot_talk_bottom_obj = null!, btn_next_bottom = null!, game_map_off_info_pop = null!;
    public Particles zone_1_robot_talk_particle = null!;
    public Label bottom_man_text = null!;
    public Image bottom_man_icon_Image = null!;

    string bottom_robot_talk_string = "";
    int talk_end_chk_int;

    void zone_1_robot_talk_set()
    {
        zone_1_robot_talk_bool = false;
        no_tab_left_obj.Active = zone_1_robot_arrow_obj.Active = zone_1_robot_talk_bottom_obj.Active = true;
        zone_1_robot_talk_particle.Play();
        bottom_man_icon_Image.Picture = pictures.inven_face_sprite_script.sprite_img[leader.my_face_num];
        arrow_set();
        talk_end_chk_int = 0;
        line_say(texts.of("bottom_robot_string_1"));
    }

    /// <summary>Points to the corner in which the robot waits.</summary>
    void arrow_set()
    {
        if (generated is not { map_new_friend_num: < map_cell.count } map) return;

        map_cell robot = map_cell.at(map.map_new_friend_num);
        bool is_left = robot.x <= 3, is_top = robot.y <= 3;
        zone_1_robot_arrow_obj.Rotation = is_left ? is_top ? 135 : 225 : is_top ? 45 : 315;
        Vector2 corner = new(View.Size.X / 2 - signal_aside, is_top ? signal_top : signal_bottom);
        zone_1_robot_arrow_obj.Get<Element>()!.Place = is_left ? corner with { X = -corner.X } : corner;
    }

    void zone_1_robot_talk_set_hide() =>
        no_tab_left_obj.Active = zone_1_robot_arrow_obj.Active = zone_1_robot_talk_bottom_obj.Active = game_map_off_info_pop.Active = false;

    void line_say(string line)
    {
        bottom_robot_talk_string = line;
        btn_next_bottom.Active = false;
        StartRoutine(bottom_text_corou());
    }

    /// <summary>Letter by letter; those of Korea, Japan and Taiwan say more and take longer.</summary>
    public IEnumerator<Wait> bottom_text_corou()
    {
        string line = bottom_robot_talk_string;
        Wait letter = text_script.language_string == "ENGLISH" ? wait_001 : wait_0016;
        for (int shown = 1; shown <= line.Length; shown++)
        {
            bottom_man_text.Text = line[..shown];
            yield return letter;
        }
        yield return wait_03;
        btn_next_bottom.Active = true;
    }

    /// <summary>Once the line has been told to its end.</summary>
    void talk_click()
    {
        if (btn_next_bottom.Active) talk_next_click();
    }

    public void talk_next_click()
    {
        sounds.score_up_play();
        if (++talk_end_chk_int == 1)
        {
            line_say(texts.of("bottom_robot_string_2"));
            return;
        }
        no_tab_left_obj.Active = zone_1_robot_arrow_obj.Active = zone_1_robot_talk_bottom_obj.Active = false;
        zone_1_robot_talk_particle.Stop();
        game_map_off_info_pop_open();
    }

    public void game_map_off_info_pop_open() => game_map_off_info_pop.Active = true;

    public void game_map_off_info_pop_close()
    {
        sounds.score_up_play();
        game_map_off_info_pop.Active = false;
    }
}
