namespace Game;

/// <summary>Every text of the game in the chosen language. A look-up leaves its answer in fields that are read right after it.</summary>
public sealed partial class text_script : SceneScript
{
    public static text_script text_script_singlton = null!;

    /// <summary>"KOREA", "ENGLISH", "JAPAN" or "TAIWAN".</summary>
    public static string language_string = "ENGLISH";

    /// <summary>The same, or English as long as the machine has no font for it.</summary>
    public static string spoken { get; private set; } = "ENGLISH";

    // The stats, as many screens list them.
    public string string_hp => of("string_hp");
    public string string_atk => of("string_atk");
    public string string_def => of("string_def");
    public string string_cri_rate => of("string_cri_rate");
    public string string_cri_atk => of("string_cri_atk");
    public string string_atk_speed => of("string_atk_speed");
    public string string_avoid_rate => of("string_avoid_rate");

    public override void Created() => text_script_singlton = this;
    public override void FirstFrame() => text_set_first();

    /// <summary>The player's language; on the first start that of the device.</summary>
    void text_set_first()
    {
        language_set_first();
        Settings.Set("LANGUAGE_STRING", language_string);
    }

    /// <summary>For the title, which comes before everything else. A stored name that is no language speaks English.</summary>
    public static void language_set_first()
    {
        string chosen = Settings.GetString("LANGUAGE_STRING");
        apply(chosen == "" ? system_language() : chosen);
    }

    /// <summary>The game's language that suits the device best.</summary>
    static string system_language() => Device.Services.SystemLanguage switch
    {
        "Korean" => "KOREA",
        "Japanese" => "JAPAN",
        "ChineseTraditional" => "TAIWAN",
        _ => "ENGLISH",
    };

    /// <summary>A name that is no language changes nothing.</summary>
    public void text_set(string language)
    {
        if (text_table.languages.Contains(language)) apply(language);
    }

    static void apply(string language)
    {
        language_string = language;
        bool is_written = Glyphs.Source.CanWrite(text_table.of(language).find("player_name_insert_string") ?? "", language);
        if (!is_written) Log.Info($"No font here has the letters of {language}: the game speaks English. npm brings fonts to the next build; on Linux the package fonts-noto-cjk has them too.");
        spoken = Glyphs.Language = is_written ? language : "ENGLISH";
        Captions.Refresh();
    }

    /// <summary>What a key of content/texts says in the player's language.</summary>
    public string of(string key) => words.of(key);

    /// <summary>The same, with what belongs into the places {0}, {1} ... of the text.</summary>
    public string of(string key, params ReadOnlySpan<object?> parts) => words.of(key, parts);
}
