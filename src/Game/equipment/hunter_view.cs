/*
 * Shows one hunter in full and keeps its string for later taps. The constructor builds the pieces
 * once; show then parses the string, has the inventory sheet compute the stats, dresses the figure
 * and copies the results over. Much of this passes through shared objects such as skins, texts and
 * the sheet: a call leaves its answer there and the next lines fetch it, so the order of these
 * steps matters. A tap on the types opens a small window that explains them.
 */
namespace Game;

/// <summary>
/// A hunter with all that belongs to it: the living figure in its gear, name, types, worn items and stats. The short
/// form for lists is <see cref="hunter_row"/>.
/// </summary>
public sealed class hunter_view
{
    public const float width = 340, height = 540;
    const float figure_scale = 1.35f, stat_height = 30;
    /// <summary>
    /// Must agree with the two lists in show, which are read up to this count; a shorter one would
    /// throw there.
    /// </summary>
    const int stats = 7;

    /// <summary>The worn items; bind their taps with <see cref="bind_items"/>.</summary>
    public readonly item_view weapon, armour, pack;
    public readonly Skeleton body;

    /// <summary>Tells what the two types mean and which supply the hunter works with.</summary>
    readonly SceneObject type_pop;
    readonly Label man_type_text, weap_type_text, synergy_text;
    readonly Image synergy_icon;

    readonly Element place;
    readonly Particles put_on;
    readonly Image man_type, weap_type;
    readonly Label name;
    readonly Label[] captions = new Label[stats], values = new Label[stats];

    /// <summary>The hunter that is shown.</summary>
    public string hunter_string { get; private set; } = "";

    public hunter_view(Element parent, string name, float x, float y)
    {
        place = parent.Group(name, x, y, width, height);
        this.name = place.Label("name", "", -62, 240, 190, 36, 26, Align.Left);
        Element types = place.Put<Element>("types", 74, 240, 90, 44);
        man_type = types.Image("man_type", "empty", -20, 0, 38, 38);
        weap_type = types.Image("weap_type", "empty", 22, 0, 38, 38);
        types.Object.Add<Button>().Bind(type_click);

        place.Image("camp", "stages/corner/portrait", -40, 90);
        place.Image("shadow", "shadow", -60, 10, 180, 44, color: Color.Black.WithAlpha(0.6f));
        body = hunter_figure(place, "body", -66, 12, figure_scale);
        body.RealTime = true;
        weapon = item_view.on_hunter(place, "weap", 118, 170, 78);
        armour = item_view.on_hunter(place, "armo", 118, 88, 78);
        pack = item_view.on_hunter(place, "pack", 118, 6, 78);

        put_on = effect(place, "upgrade");

        // Rows go down by 30 from -54, so the seventh stands at -234, still within the lower half
        // of 270. Each is 27 high, which leaves a gap of 3.
        for (int i = 0; i < stats; i++)
        {
            Image row = place.Image($"stat_{i + 1}", "ui/panel/strip", 0, -54 - i * stat_height, width - 20, stat_height - 3);
            captions[i] = row.Label("caption", "", -80, 0, 140, 26, 18, Align.Left, color: quiet);
            values[i] = row.Label("value", "", 66, 0, 172, 26, 20, Align.Right);
        }

        Image pop = place.Panel("type_pop", 0, 118, width - 20, 210, "ui/panel/card");
        // The window is itself a button, so a tap on it closes it, as a second tap on the types
        // does.
        pop.Object.Add<Button>().Bind(type_close);
        type_pop = pop.Object;
        type_pop.Active = false;
        man_type_text = line("man_type_text", 70);
        weap_type_text = line("weap_type_text", 32);
        synergy_icon = pop.Image("synergy_icon", "empty", -116, -42, 66, 66);
        synergy_text = pop.Label("synergy", "", 40, -42, 210, 84, 20, Align.Left, color: night, wraps: true);

        Label line(string name, float y) => pop.Label(name, "", 0, y, width - 60, 32, 22, color: night);
    }

    public SceneObject Object => place.Object;

    /// <param name="click">Gets "weap", "armo" or "pack".</param>
    public void bind_items(Action<string> click)
    {
        weapon.bind(click, "weap");
        armour.bind(click, "armo");
        pack.bind(click, "pack");
    }

    /// <summary>Shows a hunter and what it wears, and computes its stats anew.</summary>
    public void show(string hunter_string)
    {
        // Kept because type_open needs it long after this call.
        this.hunter_string = hunter_string;
        hunter_record hunter = hunter_record.parse(hunter_string);
        weapon.show(hunter.weapon);
        armour.show(hunter.armour);
        pack.show(hunter.pack);

        inven_script sheet = game.inven_manager_inven_script;
        // Writes the stats into the texts of the sheet, from which the last line of this method
        // copies them.
        sheet.player_state_set(hunter_string);
        // Sets the numbers in skins as well as the figure, so the pictures and the name below have
        // to come after it.
        dress(body, hunter_string);
        man_type.Picture = pictures.man_type_sprite_script.sprite_img[skins.select_man_type_num];
        weap_type.Picture = pictures.weap_type_sprite_script.sprite_img[skins.select_weap_type_num];
        name.Caption = words.hunter_key(skins.select_face_num);
        // Its texts were made for the hunter shown before and are only filled on opening.
        type_pop.Active = false;

        string[] names = ["string_hp", "string_atk", "string_def", "string_cri_rate", "string_cri_atk", "string_atk_speed", "string_avoid_rate"];
        // In the same order as the names above, since caption and value are matched by place
        // alone.
        Label[] sheet_texts =
        [
            sheet.state_text_hp, sheet.state_text_atk, sheet.state_text_def, sheet.state_text_cri_rate, sheet.state_text_cri_atk, sheet.state_text_atk_speed,
            sheet.state_text_avoid_rate,
        ];
        // The caption gets a key and the value a finished text, already formatted by the sheet.
        for (int i = 0; i < stats; i++) (captions[i].Caption, values[i].Text) = (names[i], sheet_texts[i].Text);
    }

    /// <summary>Something has just been put on.</summary>
    /// <param name="slot">"weap", "armo" or "pack".</param>
    public void flash(string slot)
    {
        // Anything but "armo" and "pack" puts the effect on the weapon.
        put_on.Object.Position = (slot switch { "armo" => armour, "pack" => pack, _ => weapon }).Object.Position;
        put_on.Play();
        if (slot != "weap") return;

        // Only a new weapon is shown off by the figure: it reloads once and then returns to its
        // idle loop.
        body.Set(0, "reload", false);
        body.Queue(0, "idle", true);
    }

    /// <summary>Puts a hunter's body and weapon on a figure, which goes on in the given animation.</summary>
    public static void dress(Skeleton body, string hunter_string, string animation = "idle")
    {
        skins.skin_and_power_set(hunter_string);
        // The figure is rebuilt only when skeleton or skin differ. The animation below is set in
        // either case, so it starts over even for the same hunter.
        if (body.DataName != skins.select_SkeletonDataAsset || body.SkinName != skins.select_skin_name)
        {
            (body.DataName, body.SkinName) = (skins.select_SkeletonDataAsset, skins.select_skin_name);
            body.Rebuild();
        }
        body.Set(0, animation, true);
    }

    void type_click()
    {
        if (type_pop.Active) type_close();
        else type_open();
    }

    void type_open()
    {
        sounds.score_up_play();
        // Other views may have put another hunter into skins since show ran, so this one is set
        // again before its types are read.
        skins.skin_and_power_set(hunter_string);
        texts.player_type_text_set(skins.select_man_type_num, skins.select_weap_type_num);
        (man_type_text.Text, weap_type_text.Text) = (texts.type_man_string, texts.type_weap_string);
        game.supply_manager_supply_script.supply_num_chk(skins.select_face_num);
        // Holds the supply for this face only after the check just above.
        int supply = game.supply_manager_supply_script.man_face_num_final_int;
        synergy_icon.Picture = pictures.supply_sprite_script.sprite_img[supply];
        // Leaves the name in texts.select_text, which the next line puts under the heading.
        texts.item_name_set($"supply_{supply}");
        synergy_text.Text = $"<color='#777777'>{texts.of("string_synergy_supplies")}</color> : \n{texts.select_text.Text}";
        type_pop.Active = true;
    }

    void type_close()
    {
        sounds.score_up_play();
        type_pop.Active = false;
    }
}
