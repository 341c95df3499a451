/*
 * Builds the widgets of three views: the list of achievements, the screen of daily rewards with
 * its connection bonus, and the pop-up that shows a grant. lay_out is the entry; it fills the
 * first view itself and hands layers for the other two to day_layout and grant_layout. The objects
 * made here go into fields and into lists indexed by number from 1, through which other methods of
 * the class set texts and visibility. Much of it therefore starts empty or hidden.
 */
namespace Game;

public sealed partial class achieve_script
{
    public override void lay_out(Canvas canvas)
    {
        const float row_height = 114;
        (canvas_achieve, Image window) = screen(canvas, "main_archive", () => ui.canvas_close("achieve"), room: "tent");
        achieve_count_text = window.Label("count", "", -490, 272, 180, 40, 26, color: cream);
        achieve_list = sunk_list(window, 0, -28, 1184, 522, row_height * achieve_rewards.count / 2 + 4);
        // Grid counts from 0 and the achievements from 1, hence i + 1. The columns are 584 apart
        // and a row is 568 wide, which leaves a gap of 16.
        foreach ((int i, float x, float y) in Layout.Grid(achieve_rewards.count, 2, 584, row_height)) achieve_row(i + 1, x, y);
        (achieve_up_chk_obj, achieve_down_chk_obj) = hints(achieve_list);

        day_layout(layer("day_achieve", layers.screen + 1));
        grant_layout(layer("grant", layers.grant));
    }

    /// <summary>
    /// Puts the row into the scrolled content and stores its parts under the achievement's number.
    /// The two texts stay empty until achieve_text_set gives each label its function.
    /// </summary>
    void achieve_row(int number, float x, float y)
    {
        Image row = achieve_list.Content.Image($"achieve_{number}", "ui/panel/glass", x, y, 568, 98);
        row.Image("icon", $"icons/achieve/{number}", -234, 0, 76, 76).KeepsShape = true;
        name_text_List[number] = row.Label("name", "", 18, 22, 400, 40, 24, Align.Left);
        info_text_List[number] = row.Label("info", "", 18, -18, 400, 50, 18, Align.Left, color: quiet, wraps: true);
        chk_obj_list[number] = hidden(row.Image("chk", "icons/symbol/check", 248, 0, 50, 50));
        new_obj_List[number] = hidden(row.Image("new_icon", "icons/symbol/new", -270, 34, 44, 44));
    }

    /// <summary>Arrows at the edges of a list, towards what is new but out of sight.</summary>
    static (SceneObject up, SceneObject down) hints(Element list)
    {
        // Measured from the middle: for a list 522 high the arrows stand at 235 and -235, which is
        // 26 inside either edge.
        return (arrow("up", list.Size.Y / 2 - 26), arrow("down", 26 - list.Size.Y / 2));

        SceneObject arrow(string way, float y)
        {
            // The arrow hangs on the list's parent and not on its content, so it keeps its place
            // while the rows scroll; hints_set later decides when it shows.
            Image arrow = list.ParentElement!.Image($"{way}_chk", $"icons/symbol/{way}", 0, y, 56, 56, color: color_yellow);
            arrow.Object.Add<beat_script>();
            return hidden(arrow);
        }
    }

    // ---- the day

    void day_layout(Canvas canvas)
    {
        (day_achieve_canvas_obj, Image window) = screen(canvas, "day_achieve_title", day_achieve_close, room: "tent");
        bonus_layout(window.Panel("connect", -416, -28, 352, 522, "ui/panel/slot"));

        day_achieve_list = sunk_list(window, 182, -28, 820, 522, row_step * day_rows + 4);
        // Row n lies at -row_step * n inside this group, and the offset centres the stack: with
        // three rows it is two steps, so the rows land one step up, in the middle and one step
        // down.
        Element rows = day_achieve_list.Content.Group("rows", 0, row_step * (day_rows + 1) / 2);
        achieve_day_ParticleSystem = rows.Group("glow").Object.Add(new Particles("reward_row"));
        for (int row = 1; row <= day_rows; row++) day_row(rows, row);
        (achieve_day_up_chk_obj, achieve_day_down_chk_obj) = hints(day_achieve_list);

        // Must exist before the calls of fly, which put their icons into it.
        drop_set_obj = window.Group("drop_set").Object;
        // The counter label is passed as it is at this moment, so the labels of game have to be
        // set before this layout runs. The total is passed as a function and is read when that is
        // called.
        gold_fly = fly("gold", 30, game.gold_text, () => game.gold_total, game.gold_plus);
        iron_fly = fly("iron", 30, game.iron_text, () => game.iron_total, game.iron_plus);
        dna_fly = fly("dna", 30, game.dna_text, () => game.dna_total, game.dna_plus);
        gem_fly = fly("gem", 50, game.gem_text, () => game.gem_total, game.gem_plus);
    }

    reward_fly fly(string money, int count, Label counter, Func<int> total, Action<int> plus)
    {
        var icons = new map_car_drop[count];
        for (int i = 0; i < count; i++)
            icons[i] = drop_set_obj.Get<Element>()!.Image(money, $"icons/currency/{money}", 0, 0, 24, 24).Object.Add<map_car_drop>();
        return new(this, money, icons, counter, total, plus);
    }

    void day_row(Element rows, int number)
    {
        Image row = rows.Image($"achieve_{number}", "ui/panel/glass", 0, -row_step * number, 792, row_step - 6);
        day_achieve_obj_list[number] = row;
        day_achieve_name_text_List[number] = row.Label("name", "", -92, 24, 520, 50, 24, Align.Left, wraps: true);
        day_achieve_info_text_List[number] = row.Label("info", "", -92, -24, 520, 40, 18, Align.Left, color: quiet);

        float x = -330;
        day_reward reward = day_rewards[number];
        foreach ((string money, int amount) in (ReadOnlySpan<(string, int)>)[("gem", reward.gem), ("gold", reward.gold), ("iron", reward.iron), ("dna", reward.dna)])
        {
            // A reward of zero takes no place, because x moves only after one is drawn: with gem
            // 5, gold 0 and iron 100 the gem stands at -330 and the iron at -190. All four would
            // reach x 90, short of the button at 290.
            if (amount == 0) continue;

            row.Image(money, $"icons/currency/{money}", x, -26, 40, 40).KeepsShape = true;
            row.Label($"{money}_amount", amount.ToString(), x + 64, -26, 80, 36, 24, Align.Left, color: cream);
            x += 140;
        }

        // The tap passes the row itself: its name tells its number.
        Button get = row.Button("Button_get", "ui/button_green/normal", () => day_achieve_click(row.Object), 290, 0, 164, 76, "ad_pop_supply_ok_btn_text", 26, keys: Key.Enter);
        // The button, the check and the lock share x 290 and start hidden; showing two at once
        // would draw them over each other.
        day_achieve_get_btn_List[number] = hidden(get);
        day_achieve_chk_obj_list[number] = hidden(row.Image("chk", "icons/symbol/check", 290, 0, 60, 60));
        day_achieve_failed_List[number] = hidden(row.Image("faild", "icons/symbol/lock", 290, 0, 50, 56));
        day_achieve_new_obj_List[number] = hidden(row.Image("new_icon", "icons/symbol/new", -374, 36, 40, 40));
    }

    void bonus_layout(Element box)
    {
        box.Caption("game_connect_bonus_text", 0, 218, 300, 44, 28, color: cream);
        box.Image("clock", "icons/menu/calendar", 0, 130, 110, 110).KeepsShape = true;
        bonus_min_text = box.Label("minutes", "", 0, 52, 300, 44, 32, color: cream);
        day_achieve_connenct_gold_text = amount("gold", 4);
        day_achieve_connenct_iron_text = amount("iron", -46);
        day_achieve_connenct_dna_text = amount("dna", -96);

        day_connect_place = box.Group("icons_start", 0, -46);
        achieve_day_connect_ParticleSystem = day_connect_place.Object.Add(new Particles("reward_row"));
        Button get = box.Button("connect_bonus", "ui/button_green/normal", null, 0, -194, 220, 84, "ad_pop_supply_ok_btn_text", 30, keys: Key.Enter);
        // The rows' buttons end in the same handler, so a change to day_achieve_click touches both
        // this bonus and the daily rewards.
        get.Bind(day_achieve_click);
        achieve_day_connect_btn_obj = hidden(get);
        Image error = box.Image("network_error", "icons/symbol/alert", 0, -190, 64, 64);
        day_achieve_connenct_network_error_obj = hidden(error);

        Label amount(string money, float y)
        {
            Image row = box.Image(money, "ui/panel/strip", 0, y, 260, 44);
            row.Image("icon", $"icons/currency/{money}", -96, 0, 42, 42).KeepsShape = true;
            return row.Label("amount", "0", 24, 0, 170, 40, 28, Align.Right);
        }
    }

    // ---- a grant

    void grant_layout(Canvas canvas)
    {
        Image cover = canvas.Cover("pop_achieve", night.WithAlpha(0.86f));
        pop_achieve = hidden(cover);
        pop_achieve_panel = cover.Group("panel", 0, 0, 720, 460);
        Image rays = pop_achieve_panel.Image("rays", "ui/grant/rays", 0, 20, 1500, 1500, color: Color.Hex("#ffb54a").WithAlpha(0.7f));
        rays.Additive = true;
        rays.Object.Add<spin_script>().degrees_a_second = 14;
        Image window = pop_achieve_panel.Panel("window", 0, 0, 780, 450);
        pop_achieve_ParticleSystem = pop_achieve_panel.Group("burst").Object.Add(new Particles("grant") { RealTime = true });

        // The three views fill the same window and none is hidden here, so the code that opens the
        // pop-up has to turn one on and the other two off.
        achievement_view(window);
        hunter_view(window);
        artifact_view(window);
        footer(window, new choice("confirm_string", "green", achieve_pop_close, Key.Enter, Key.Escape));
    }

    void achievement_view(Image window)
    {
        (Element view, achieve_achieve_Image, achieve_achieve_name_text) = picture_view(window, "achievement", "main_archive", "icons/achieve/0", color_yellow);
        achieve_achieve_obj = view.Object;
        achieve_achieve_info_text = view.Label("info", "", 0, -76, 700, 60, 23, color: quiet, wraps: true);
    }

    void hunter_view(Image window)
    {
        Element view = window.Group("hunter", 0, 0, window.Size.X, window.Size.Y);
        achieve_friend_obj = view.Object;
        title_strip(view, "achieve_pop_friend_get_text");
        view.Image("place", "stages/corner/welcome", -256, -2, 224, 275);
        view.Image("shadow", "effects/basic/shadow", -258, -112, 200, 50, color: Color.Black.WithAlpha(0.8f));
        // Stands on the shadow drawn before it: both have x -258 and their heights differ by 2, so
        // move them together.
        man_SkeletonGraphic = new SceneObject("man", view.Object) { Position = new(-258, -110, 0), Scale = new(Skeleton.NaturalScale * 1.75f) }.Add(new Skeleton { RealTime = true });
        man_icon_Image = view.Image("face", "icons/faces/01", -16, 96, 92, 92);
        man_name_text = view.Label("name", "", 170, 96, 260, 60, 34, Align.Left, color: cream);
        Image bubble = view.Image("bubble", "ui/panel/bubble", 124, -24, 420, 120);
        man_talk_text = bubble.Label("talk", "", 0, 6, 376, 92, 24, color: night, wraps: true);
    }

    void artifact_view(Image window)
    {
        (Element view, achieve_artifact_obj_Image, achieve_artifact_name_text) = picture_view(window, "artifact", "main_artifact", "icons/artifact/1", color_sky);
        achieve_artifact_obj = view.Object;
        achieve_artifact_info_text = view.Label("info", "", 0, -72, 700, 44, 27);
    }

    /// <summary>
    /// Shared by achievements and artifacts. The view is returned along with the icon and the name
    /// so that each caller can add its own info line, which differs in height and size.
    /// </summary>
    static (Element view, Image icon, Label name) picture_view(Image window, string kind, string title, string icon, Color light)
    {
        Element view = window.Group(kind, 0, 0, window.Size.X, window.Size.Y);
        title_strip(view, title);
        // The glow is 280 across and the icon 160, so the light shows 60 beyond it on each side.
        view.Image("back", "effects/basic/glow", 0, 94, 280, 280, color: light.WithAlpha(0.6f));
        return (view, view.Image("icon", icon, 0, 94, 160, 160), view.Label("name", "", 0, -22, 700, 44, 34, color: cream));
    }
}
