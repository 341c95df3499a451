namespace Showcase;

/// <summary>A button for every sound and every track.</summary>
static class sound_pages
{
    public static void write(catalogue list)
    {
        string kind = list.choice("kind", "weapons", "hits", "monsters", "skills", "screens", "car", "music");
        bool is_music = kind == "music";
        string[] names = is_music
            ? catalogue.files("music", "*.txt")
            : File.ReadLines(Content.At("sounds", kind + ".txt")).Where(static line => line != "" && char.IsLetter(line[0])).Select(static line => line.Split(' ')[0]).ToArray();
        list.cards(names, 220, 118, static name => (name.Replace('_', ' '), ""), (card, name) =>
        {
            string icon = is_music ? "icons/menu/music" : "icons/symbol/play";
            card.Button(name, "ui/button_green/normal", () => play(list.sound, name, is_music), 0, 0, 150, 64).Image("icon", icon, 0, 2, 42, 42).KeepsShape = true;
        });
    }

    /// <summary>A tap on the track that plays ends it.</summary>
    static void play(AudioSource source, string name, bool is_music)
    {
        bool was_playing = source.IsPlaying && source.Clip == name;
        source.Stop();
        if (!is_music) source.PlayOnce(name);
        if (!is_music || was_playing) return;

        source.Clip = name;
        source.Play();
    }
}
