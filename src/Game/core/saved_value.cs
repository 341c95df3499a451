namespace Game;

/// <summary>The field of the game that holds a value.</summary>
public delegate ref T place<T>();

/// <summary>When what is stored of a value stays as it is.</summary>
[Flags]
public enum save_pause
{
    never = 0,

    /// <summary>At a full save in a battle that may still be lost, and its gains with it.</summary>
    battle = 1,

    /// <summary>While a squad mode fights in the run's own slots.</summary>
    run_aside = 2,

    /// <summary>At every full save: whoever changes it stores it.</summary>
    full_save = 4,
}

/// <summary>One value of the save: its key in the settings store, and the way between its field, the store and the cloud.</summary>
public sealed class saved_value
{
    public required string key { get; init; }
    public required save_block block { get; init; }
    public save_pause pause { get; init; }

    public required Action load { get; init; }
    public required Action store { get; init; }

    /// <summary>As it stands in the cloud.</summary>
    public required Func<string> in_cloud { get; init; }

    /// <summary>Reads it from the cloud, null when it is missing there. The field changes only when the answer is called.</summary>
    /// <exception cref="FormatException">it cannot be read</exception>
    public required Func<string?, Action> read { get; init; }

    /// <param name="standard">stands for 0 and for a value that is missing</param>
    public static saved_value number(string key, save_block block, place<int> place, save_pause pause = save_pause.never, int standard = 0)
    {
        return new()
        {
            key = key, block = block, pause = pause,
            load = () => set(Settings.GetInt(key)),
            store = () => Settings.Set(key, place()),
            in_cloud = () => place().ToString(),
            read = text =>
            {
                int value = text == null ? standard : whole(text);
                return () => set(value);
            },
        };

        void set(int value) => place() = value == 0 ? standard : value;
    }

    /// <summary>The cloud keeps whole numbers only.</summary>
    public static saved_value real(string key, save_block block, place<float> place, save_pause pause = save_pause.never) => new()
    {
        key = key, block = block, pause = pause,
        load = () => place() = Settings.GetFloat(key),
        store = () => Settings.Set(key, place()),
        in_cloud = () => ((int)place()).ToString(),
        read = text =>
        {
            int value = text == null ? 0 : whole(text);
            return () => place() = value;
        },
    };

    /// <param name="standard">stands for "" and for a value that is missing</param>
    /// <param name="taken">looks whether a text is whole; its answer is called when the text has taken its place</param>
    public static saved_value text(string key, save_block block, place<string> place, save_pause pause = save_pause.never, string standard = "", Func<string, Action>? taken = null)
    {
        return new()
        {
            key = key, block = block, pause = pause,
            load = () => read(Settings.GetString(key))(),
            store = () => Settings.Set(key, place()),
            in_cloud = () => place(),
            read = read,
        };

        Action read(string? text)
        {
            string value = string.IsNullOrEmpty(text) ? standard : text;
            Action? then = taken?.Invoke(value);
            return () =>
            {
                place() = value;
                then?.Invoke();
            };
        }
    }

    static int whole(string text) => int.TryParse(text, out int value) ? value : throw new FormatException($"'{text}' is no number");
}
