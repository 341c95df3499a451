namespace Game;

/// <summary>Every text of the game in the chosen language. A look-up leaves its answer in fields that are read right after it.</summary>
public sealed partial class text_script : SceneScript
{
    public static text_script text_script_singlton = null!;

    /// <summary>"KOREA", "ENGLISH", "JAPAN" or "TAIWAN".</summary>
    public static string language_string = "ENGLISH";

    public static string m_bonus_name_string = "", m_bonus_make_string = "", m_bonus_special_string = "";

    public string string_atk = "ATK", string_hp = "HP", string_def = "DEF";
    public string string_cri_rate = "CRI RATE", string_cri_atk = "CRI ATK", string_atk_speed = "ATK SPEED", string_avoid_rate = "DODGE RATE";
    public string string_skill_cool = "SKILL COOLDOWN";
    public string string_heal_20 = "HP +20%", string_power_point_get = "POWER POINT";
    public string string_save_from_backup = "The save file was damaged. The game goes on from its last start.";
    public string string_save_lost = "The save file was damaged and could not be read. It is kept beside the new one.";
    public string new_skill_add_string = "A new skill is added!";
    public string bottom_robot_string_1 = "", bottom_robot_string_2 = "";

    public string map_select_string_1 = "", map_select_string_2 = "";

    public override void Created() => text_script_singlton = this;
    public override void FirstFrame() => text_set_first();

    /// <summary>The player's language; on the first start that of the device.</summary>
    void text_set_first()
    {
        if (Settings.GetString("LANGUAGE_STRING") is { Length: > 0 } chosen)
        {
            text_set(chosen);
            return;
        }
        text_set(system_language());
        Settings.Set("LANGUAGE_STRING", language_string);
    }

    /// <summary>The game's language that suits the device best.</summary>
    public static string system_language() => Device.Services.SystemLanguage switch
    {
        "Korean" => "KOREA",
        "Japanese" => "JAPAN",
        "ChineseTraditional" => "TAIWAN",
        _ => "ENGLISH",
    };

    /// <summary>A name that is no language changes nothing.</summary>
    public void text_set(string language)
    {
        switch (language)
        {
            case "KOREA": text_kor_set(); break;
            case "ENGLISH": text_eng_set(); break;
            case "JAPAN": text_jpn_set(); break;
            case "TAIWAN": text_twa_set(); break;
        }
    }

    public void text_kor_set() => apply("KOREA");
    public void text_eng_set() => apply("ENGLISH");
    public void text_jpn_set() => apply("JAPAN");
    public void text_twa_set() => apply("TAIWAN");

    static void apply(string language)
    {
        language_string = language;
        Captions.Refresh();
    }

    /// <summary>What a key says in the player's language.</summary>
    public string of(string key) => Captions.Find(key);

    [to_come] public void m_bonus_text_set(string bonus_name) { }
    [to_come] public void map_select_pop_text_set(string kind) { }
}
