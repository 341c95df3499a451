/*
 * Shows the owned artifacts, their summed bonuses and a close-up of one, reading counts and
 * percents that other parts of this class keep. Opening the screen first passes a lock check, then
 * closes a leftover close-up, has the bonuses checked and only then writes them out. A tap on an
 * icon fills the close-up and takes away that icon's new mark, while closing the screen clears the
 * remaining marks. The game state must follow the canvas on every way in and out, so both ends of
 * the visit go by state_below.
 */
namespace Game;

/// <summary>The collection: an icon for each owned artifact, what all of them bring, and a closer look at one.</summary>
public sealed partial class artifact_script
{
    /// <summary>
    /// Takes a whole percent: 12 becomes a green " +12%", with the blank before the plus included,
    /// so names are joined to it without one.
    /// </summary>
    const string bonus = "<color='#5DEC67'> +{0}%</color>";

    // ---- set by the layout; lists go by number, place 0 stays empty

    public SceneObject canvas_artifact = null!;
    /// <summary>
    /// One place more than there are kinds, so that an artifact's number is its index without
    /// subtracting 1.
    /// </summary>
    public readonly SceneObject[] artifact_obj_list = new SceneObject[kinds + 1], artifact_new_list = new SceneObject[kinds + 1], artifact_max_list = new SceneObject[kinds + 1];
    public readonly Label[] artifact_count_list = new Label[kinds + 1];
    public Label artifact_all_text = null!;
    public SceneObject home_artifact_new_icon = null!, map_artifact_new_icon = null!;   // on the buttons that open the screen

    public SceneObject artifact_view_pop = null!, artifact_view_bg_blue = null!, artifact_view_max = null!;
    public Image artifact_view_pop_artifact_icon_Image = null!;
    public Label artifact_view_pop_name = null!, artifact_view_pop_info = null!, artifact_view_pop_count = null!, artifact_view_pop_max_count = null!;
    public Particles artifact_view_pop_ParticleSystem = null!;

    /// <summary>
    /// Worked out anew at each use from whether the map canvas is active, so the screen needs no
    /// memory of where it was opened from.
    /// </summary>
    static string state_below => game.map_manager_map_script.canvas_map.Active ? states.map : states.home;

    public void artifact_canvas_open()
    {
        // While the lock shows, the canvas stays shut, and the state goes back to the screen
        // beneath so that the game does not count as being in a screen that never opened.
        if (ui.home_ui_artifact_lock.Active)
        {
            ui.no_info_pop_open("no_artifact");
            game_state = state_below;
            return;
        }
        game_state = states.artifact;
        home_artifact_new_icon.Active = map_artifact_new_icon.Active = false;
        canvas_artifact.Active = true;
        // Also plays the tap sound and turns the blue background on, so opening needs no sound
        // call of its own.
        artifact_view_pop_close();
        artifact_state_plus_chk();
        // The bonus lines are built inside the function handed to Say, after the check above has
        // run. An empty artifact_string gives the "none yet" text instead of an empty list.
        artifact_all_text.Say(static () => game.artifact_string == "" ? texts.of("artifact_no_string") : string.Join('\n', bonus_lines()));
    }

    static IEnumerable<string> bonus_lines()
    {
        (string name, int percent)[] all =
        [
            (texts.of("string_hp_increase"), artifact_hp_plus_int), (texts.of("string_atk_increase"), artifact_atk_plus_int), (texts.of("string_def_increase"), artifact_def_plus_int),
            (texts.of("string_cri_rate_increase"), artifact_crirate_plus_int), (texts.of("string_cri_atk_increase"), artifact_criatk_plus_int),
            (texts.of("string_magic_item"), artifact_magicitem_plus_int), (texts.of("string_man_atk_increase"), artifact_man_atk_plus_int),
            (texts.of("string_girl_atk_increase"), artifact_girl_atk_plus_int), (texts.of("string_robot_atk_increase"), artifact_robot_atk_plus_int),
            (texts.of("string_fire_atk"), artifact_fire_atk_plus_int), (texts.of("string_ice_atk"), artifact_ice_atk_plus_int), (texts.of("string_elec_atk"), artifact_elect_atk_plus_int),
            (texts.of("string_boss_damage_increase"), artifact_atk_plus_boss_int),
        ];
        // Bonuses of 0 drop out, so a player with only 5 percent health and 3 percent attack sees
        // two lines, in the order of the table above.
        return all.Where(static line => line.percent != 0).Select(static line => line.name + string.Format(bonus, line.percent));
    }

    public void artifact_icon_set()
    {
        for (int number = 1; number <= kinds; number++)
        {
            int count = artifact_get_count[number];
            // The limit differs by kind, so it is asked for by number. Reaching it turns on the
            // max mark, and the count label below is then left as it was.
            bool is_full = count >= artifact_kind.of(number).most;
            artifact_obj_list[number].Active = count != 0;
            artifact_max_list[number].Active = is_full;
            if (!is_full) artifact_count_list[number].Text = count.ToString();
        }
    }

    /// <summary>
    /// The number indexes the pictures, the counts and the marks alike, so it has to lie between 1
    /// and kinds.
    /// </summary>
    public void artifact_click(int num)
    {
        sounds.score_up_play();
        artifact_view_pop.Active = true;
        artifact_view_bg_blue.Active = false;
        artifact_view_pop_ParticleSystem.Play();
        artifact_view_pop_artifact_icon_Image.Picture = pictures.artifact_sprite_script.sprite_img[num];

        int count = artifact_get_count[num], most = artifact_kind.of(num).most;
        artifact_view_pop_name.Caption = $"artifact_{num}";
        artifact_view_pop_info.Say(() =>
        {
            // Has to come before the next line, which reads the shared select_text_2 and
            // string_string for this artifact. The count is the one from the moment of the tap: 3
            // copies at 2 percent each show +6%.
            texts.item_name_set($"artifact_{num}");
            return texts.select_text_2.Text + string.Format(bonus, count * artifact_kind.of(num).percent) + $"\n<color='#777777'>({texts.string_string})</color>";
        });
        artifact_view_pop_count.Text = count.ToString();
        artifact_view_pop_max_count.Text = $"{count} / {most}";
        artifact_view_max.Active = count >= most;
        artifact_new_list[num].Active = false;
    }

    public void artifact_view_pop_close()
    {
        sounds.score_up_play();
        artifact_view_pop.Active = false;
        artifact_view_bg_blue.Active = true;
    }

    public void artifact_canvas_close()
    {
        sounds.score_up_play();
        game_state = state_below;
        canvas_artifact.Active = false;
        // Starts at 1 because place 0 holds no object, and touching it would throw.
        foreach (SceneObject mark in artifact_new_list[1..]) mark.Active = false;
    }
}
