namespace Game;

/// <summary>The cell popup: what waits in the chosen cell, and who goes there.</summary>
public sealed partial class map_script
{
    public static int map_select_pop_icon_num, map_select_pop_icon_bg_num;

    // set by the scene
    public SceneObject map_select_pop = null!, map_select_pop_all_black = null!, map_select_pop_hunter_obj = null!, map_select_pop_icon_obj = null!,
        map_select_pop_team_obj = null!;
    public Label map_select_pop_title_text = null!, map_select_pop_info_text = null!;
    public Image map_select_pop_icon_Image = null!, map_select_pop_icon_bg_Image = null!, map_select_pop_hunter_Image = null!;
    public Image bg_line_Image = null!, bg_line_Image_hunter = null!;
    public readonly Skeleton[] map_select_pop_man = new Skeleton[squad_slots + 1];

    Image where = null!;
    Button squad_check_btn = null!, bag_btn = null!;
    Label bag_count_text = null!;
    const float lying_ahead = 56;                            // whoever has fallen lies beside the place where it stood

    Image? select_chk_bg_Image;
    bool bg_line_ani_bool;

    /// <summary>Looks at the cell of the chosen move. Only a battle asks first; everything else is driven into at once.</summary>
    public void map_select_open()
    {
        zone_1_robot_talk_set_hide();
        if (car_drop_bool) return;

        Focus.GiveWay();                                     // Enter means the way there, wherever a frame was left
        auto_on_off_obj.Active = false;
        map_select_pop.Active = map_select_pop_team_obj.Active = map_select_pop_all_black.Active = map_scroll.Clips = true;
        where.Picture = place_picture;
        map_select_skeleton_set();
        team_pos_change_first_Set();
        map_cell goal = car + map_cell.parse(map_string);
        string kind = map_select_string = map_token.kind(board![goal]);

        if (map_token.is_gift(kind)) kind = map_select_string = gift_take(goal, kind);
        if (map_token.is_gift(kind))
        {
            map_select_close();
            StartRoutine(car_move_corou(kind));
        }
        else if (kind == map_token.cleared) drive_in(clear_zone);
        else if (map_token.is_instant(kind)) drive_in(kind);
        else if (map_token.is_grant(kind))
        {
            game.achieve_manager_achieve_script.achieve_active(kind);
            drive_in(kind);
        }
        else
        {
            auto_on_off_chk_map();
            select_chk_bg_Image = map_token.is_hunter(kind) ? bg_line_Image_hunter : bg_line_Image;
            battle_show(kind);
            if (kind == map_token.wall) map_select_close();
        }
    }

    /// <summary>The street on which the squad stands, ready to go.</summary>
    static Picture place_picture => pictures.zone_strip_sprite_script.sprite_img[zone_now_int];

    void drive_in(string what)
    {
        map_select_pop.Active = false;
        StartRoutine(car_move_corou(what));
    }

    /// <summary>The hunter is won for good. With room in the squad it waits in the cell to be fetched at once.</summary>
    /// <returns>What the cell holds now.</returns>
    string gift_take(map_cell goal, string kind)
    {
        bool has_room = game.man_5_string == "";
        achieve_script achievements = game.achieve_manager_achieve_script;
        if (has_room) achievements.to_fetch = kind;
        if (tutorial_script.tutorial_bool) achievements.achieve_pop_start(kind);
        else achievements.achieve_active(kind);
        if (!has_room) return kind;

        string hunter = kind.Replace("friend_", "hunter_");
        token_set(goal, map_token.seen(hunter));
        map_store();
        return hunter;
    }

    /// <summary>Texts and picture of a battle cell, or the face of who can be met there.</summary>
    void battle_show(string kind)
    {
        bool is_recruit = map_token.is_hunter(kind);
        string shown = is_recruit ? "hunter" : kind.Contains(map_token.lock_kind) ? map_token.lock_kind : kind;
        map_select_pop_title_text.Say(() => text_of(shown).title);
        map_select_pop_info_text.Say(() => text_of(shown).info);
        map_select_pop_icon_obj.Active = !is_recruit;
        map_select_pop_icon_Image.Picture = pictures.map_select_pop_icon_sprite_script.sprite_img[map_select_pop_icon_num];
        map_select_pop_icon_bg_Image.Picture = pictures.map_select_pop_icon_bg_sprite_script.sprite_img[map_select_pop_icon_bg_num];

        bag_show(kind);

        skill_manager.friend_come_skill_set_num = 0;
        map_select_pop_hunter_obj.Active = is_recruit;
        if (!is_recruit) return;

        hunter_icon_set(kind);
        map_select_pop_hunter_Image.Picture = pictures.inven_face_sprite_script.sprite_img[skins.select_face_num];
        chk_skill_add_text();
    }

    /// <summary>A bag without room for what waits there is told while there is still time to empty it.</summary>
    void bag_show(string kind)
    {
        const int usual_loot = 4;
        int free = inven_script.inven_max_int - inven_script.inven_item_count;
        bag_btn.Object.Active = cell_kind.of(kind).has(cell_trait.brings_gear) && free < usual_loot;
        bag_btn.Interactable = canvas_map.Active;
        bag_count_text.Text = $"{inven_script.inven_item_count}/{inven_script.inven_max_int}";
        bag_count_text.Color = free > 0 ? color_yellow : color_red;
    }

    void bag_click()
    {
        ui.canvas_close("map_select");
        ui.canvas_open("inven");
    }

    static (string title, string info) text_of(string kind)
    {
        texts.map_select_pop_text_set(kind);
        return (texts.map_select_string_1, texts.map_select_string_2);
    }

    /// <summary>A strong weapon brings a skill button into the second or third place, if one is free.</summary>
    public void chk_skill_add_text()
    {
        skill_manager.friend_come_skill_set_num = 0;
        if (game.man_2_string != "" && game.man_3_string != "") return;

        string kind = map_select_string.Replace("hunter_", "");
        string hunter = hunter_get_string.Split(',').FirstOrDefault(owned => owned.Contains(kind)) ?? "";
        if (!new[] { "4S_weap", "5S_weap", "4L_weap", "5L_weap" }.Any(hunter.Contains)) return;

        map_select_pop_info_text.Text += $"<color='#22ffff'>\n{texts.of("new_skill_add_string")}</color>";
        skill_manager.friend_come_skill_set_num = game.man_2_string == "" ? 2 : 3;
    }

    public void map_select_close()
    {
        map_select_pop.Active = map_scroll.Clips = false;
        map_rotation_particle_chk();
        if (game_state == states.battle) ui.battle_shot_btn.Active = true;
        if (canvas_map.Active) ui.top_iron_left();
    }

    // ---- the squad, as it is

    public void map_select_skeleton_set()
    {
        try
        {
            for (int slot = 1; slot <= squad_slots; slot++)
            {
                figure_hide(slot);
                if (game.man_string[slot] == "") continue;

                skeleton_set(game.man_string[slot], slot);
                bool has_fallen = game.man_hunter_script[slot].hp_now == 0;
                map_select_pop_man[slot].Object.X = has_fallen ? lying_ahead : 0;
                if (!has_fallen) continue;

                map_select_pop_man[slot].Set(0, "groggy", loop: false);
                map_select_pop_man[slot].SetTime(0, 1);
            }
        }
        catch (Exception error)
        {
            Log.Error("The squad of the cell popup cannot be drawn", error);
            map_select_close();
        }
    }

    /// <summary>Points to where a fallen leader can get up again.</summary>
    IEnumerator<Wait> squad_check_hint_corou()
    {
        const float swollen = 1.3f;
        for (int beat = 0; beat < 3; beat++)
            foreach (float size in (float[])[swollen, 1])
            {
                squad_check_btn.Object.Scale = new(size);
                yield return wait_015;
            }
    }

    void figure_hide(int slot) => map_select_pop_man[slot].Color = color_alpha_0;

    void skeleton_set(string hunter_string, int slot)
    {
        Skeleton figure = map_select_pop_man[slot];
        skins.skin_and_power_set(hunter_string);
        (figure.DataName, figure.SkinName) = (skins.select_SkeletonDataAsset, skins.select_skin_name);
        figure.Rebuild();
        figure.Color = color_alpha_1;
        if (Rng.LooksRange(0, 2) == 1) figure.Set(0, "reload", loop: false);
        figure.Queue(0, "idle", loop: true);
    }

    // ---- the frame

    /// <summary>Lights run around whichever frame is shown.</summary>
    IEnumerator<Wait> chk_bg_ani_start_corou()
    {
        select_chk_bg_Image = bg_line_Image;
        if (bg_line_ani_bool) yield break;

        bg_line_ani_bool = true;
        Picture[] frames = pictures.bg_line_sprite_script.sprite_img;
        for (int frame = 0; game_state != states.home; frame = (frame + 1) % frames.Length)
        {
            select_chk_bg_Image.Picture = frames[frame];
            yield return wait_0033;
        }
        bg_line_ani_bool = false;
    }
}
