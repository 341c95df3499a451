/*
 * Builds one line of a hunter list and fills it anew for each hunter string. The constructor lays
 * out the pieces with empty pictures, bind gives them their taps, and show may then be called
 * again and again to put another hunter in the same row. Face and type numbers come through skins
 * and skin_manager, which other views use too, so show reads them right after setting them.
 */
namespace Game;

/// <summary>A hunter in a list: face, name, types and what it wears.</summary>
public sealed class hunter_row
{
    public const float width = 330, height = 129;

    readonly Image back, face, man_type, weap_type;
    readonly Label name;
    readonly SceneObject team_icon, lock_cover;
    readonly item_view weapon, armour, pack;

    public hunter_row(Element parent, string name, float x, float y, Vector2? anchor = null)
    {
        back = parent.Image(name, "ui/panel/slot", x, y, width, height, anchor);
        face = back.Image("man_face", "icons/faces/00", -113, 2, 88, 88);
        team_icon = back.Image("team_icon", "icons/menu/team", -146, 44, 30, 30).Object;
        this.name = back.Label("name", "", 6, 42, 132, 28, 20, Align.Left);
        man_type = back.Image("man_type", "empty", 106, 42, 28, 28);
        weap_type = back.Image("weap_type", "empty", 140, 42, 28, 28);
        weapon = item_view.on_hunter(back, "weap", -28, -20, 68);
        armour = item_view.on_hunter(back, "armo", 48, -20, 68);
        pack = item_view.on_hunter(back, "pack", 124, -20, 68);
        lock_cover = back.Image("man_slot_lock", "ui/panel/slot", 0, 0, width, height, color: shade).Object;
        // Both marks start hidden; is_in_team and is_barred switch them, and show leaves them as
        // they are.
        team_icon.Active = lock_cover.Active = false;
    }

    public SceneObject Object => back.Object;
    public Element place => back;

    /// <summary>It fights in the run that goes on.</summary>
    public bool is_in_team { get => team_icon.Active; set => team_icon.Active = value; }

    /// <summary>Cannot take the item that is being looked at.</summary>
    public bool is_barred { get => lock_cover.Active; set => lock_cover.Active = value; }

    /// <summary>Taps on the hunter give "man_3", those on an item "weap3", "armo3" or "pack3".</summary>
    public void bind(Action<string> click, int number)
    {
        // The whole row becomes a button, and the items on it get their own taps.
        back.Object.Add<Button>().Bind(click, $"man_{number}");
        weapon.bind(click, $"weap{number}");
        armour.bind(click, $"armo{number}");
        pack.bind(click, $"pack{number}");
    }

    public void show(string hunter_string)
    {
        hunter_record hunter = hunter_record.parse(hunter_string);
        // Must come before the reads below: it sets the face and type numbers for this kind, and
        // without it the row would show those of the hunter asked for last.
        skins.small_face_set(hunter.kind);
        face.Picture = pictures.inven_face_sprite_script.sprite_img[skins.select_face_num];
        name.Caption = words.hunter_key(skins.select_face_num);
        man_type.Picture = pictures.man_type_sprite_script.sprite_img[skin_manager.small_face_man_type_int];
        weap_type.Picture = pictures.weap_type_sprite_script.sprite_img[skin_manager.small_face_weap_type_int];
        // An empty slot arrives as "": "man_pistol*1S_armo_c_1_x" fills the armour and leaves
        // weapon and pack "".
        weapon.show(hunter.weapon);
        armour.show(hunter.armour);
        pack.show(hunter.pack);
    }
}
