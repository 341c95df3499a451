/*
 * Builds the hunter selection over the camp picture and binds its buttons to the methods that
 * choose, look and start. Nearly everything hangs below the stage group in the camp image, so
 * switching player_select_pop shows or hides it as a whole. The hunter view is built on a layer of
 * its own and the explanation popup directly on the canvas, which is why opening and closing the
 * screen handle those two separately.
 */
namespace Game;

public sealed partial class player_select_script
{
    const float ground = -150;

    public override void lay_out(Canvas canvas)
    {
        Image camp = canvas.Image("camp", "stages/camp/scene", 0, 0, 1740, View.Height);
        camp.CatchesPointer = true;
        player_select_pop = hidden(camp);
        Element stage = camp.Group("stage");

        Image plate = stage.Image("player_select_plate", "ui/panel/glass", -346, 200, 476, 62);
        player_select_plate = hidden(plate);
        player_select_text = plate.Label("player_select_text", "", 0, 0, 440, 50, 28, color: cream);
        weapon_layout(stage);

        // the roster
        Image roster = stage.Panel("roster", 270, -36, 720, 600, "ui/panel/pane");
        title_strip(roster, "main_character");
        close_button(roster, close_click);
        // Fills man_obj from index 1, so that it can be read by face number; 24 kinds in six
        // columns make four rows.
        foreach ((int i, float x, float y) in Layout.Grid(kinds, 6, hunter_entry.width + 4, hunter_entry.height + 6))
            man_obj[i + 1] = new(roster, hunter_kind.all[i], i + 1, x, y - 20, player_select_click);
        Button bonus = roster.Button("squad_bonus_btn", "ui/button_violet/normal", game.m_bonus_manager_m_bonus_script.m_bonus_pop_open, -272, 248, 112, 56);
        bonus.Image("icon", "icons/menu/team", 0, 3, 50, 50);

        // whom the run begins with; they run past everything
        campers_layout(stage);
        figures[0] = new(stage, "man_0", -340, ground, 1.75f);
        Element team = stage.Group("player_team_skel_set");
        player_team_skel_set_obj = hidden(team);
        for (int slot = squad_slots; slot >= 1; slot--)
        {
            // Slot 1 stands at -146 and slot 5 at -562. The place of slot 1 is 96 wide and ends at
            // -98, just left of the roster's edge at -90.
            float x = -42 - 104 * slot;              // between the edge of a narrow window and the roster
            Button place = team.Put<Element>($"slot_{slot}", x, ground + 70, 96, 190).Object.Add<Button>();
            // The slot number travels as text, which player_select_click parses to tell a slot
            // from a kind. The button is a bare area around the figure, so an empty slot can be
            // pressed too.
            place.Bind(player_select_click, slot.ToString());
            figures[slot] = new(team, $"man_{slot}", x, ground, 1.3f);
        }

        Button start = stage.Button("map_btn", "ui/button_green/normal", battle_btn_click, -340, -270, 280, 88, "player_select_start_text", 36, keys: Key.Enter);
        map_btn = start.Object;

        hunter_layout();
        how_get_layout(canvas);
    }

    static void close_click() => ui.canvas_close("select_player");

    /// <summary>What the leader's weapon lets it do.</summary>
    void weapon_layout(Element stage)
    {
        // The two skill panels share one spot, as select_btn_set shows at most one of them. The
        // synergy panel fits below with a gap of 4: the upper one ends at 184, the lower begins at
        // 180.
        const float width = 500;
        (skill_info_obj, skill_info_text) = info("skill_info", 226, 84);
        (synergy_info_obj, synergy_info_text) = info("synergy_info", 142, 76);
        (skill_no_info_obj, skill_no_text) = info("skill_no_info", 226, 84);

        (SceneObject place, Label text) info(string name, float y, float height)
        {
            Image back = stage.Image(name, "ui/panel/glass", -340, y, width, height);
            return (hidden(back), back.Label("text", "", 0, 0, width - 30, height - 12, 19, wraps: true));
        }
    }

    void hunter_layout()
    {
        // The order of the two choices counts: buttons[1] is taken below as the one to select
        // with, and player_select_click moves buttons[0], the way back.
        player_view_pop = new(layer("hunter_pops", layers.window), "player_view_pop", 0,
            new("player_select_pop_close_btn_text", "blue", player_view_pop_close, Key.Escape), new("player_select_pop_select_btn_text", "green", player_in, Key.Enter));
        Button select = player_view_pop_in_btn = player_view_pop.buttons[1];
        // Takes over place, size and anchor of the select button. They never show together, since
        // one needs a roster kind and the other a slot.
        player_view_pop_out_btn = player_view_pop.window.Button("out", "ui/button_red/normal", player_out, select.Place.X, select.Place.Y, select.Size.X, select.Size.Y,
            "player_select_pop_out_btn_text", 27, select.Anchor);
    }

    void how_get_layout(Canvas canvas)
    {
        (how_get_pop_obj, Image window) = pop(canvas, "how_get_pop", 560, 400, "", new choice("close_string", "blue", how_get_pop_close, Key.Escape));
        how_get_face_Image = window.Image("face", "icons/faces/01", -180, 50, 140, 140);
        how_get_name_text = window.Label("name", "", 70, 100, 320, 44, 30, Align.Left, color: cream);
        how_get_info_text = window.Label("info", "", 70, 26, 320, 110, 22, Align.Left, wraps: true);
    }
}
