namespace Engine;

/// <summary>What the machine and its user's account tell and do. The host replaces it; this one suits tests.</summary>
public class DeviceServices
{
    /// <summary>English name: "Korean", "English", "Japanese", "ChineseTraditional" or another.</summary>
    public virtual string SystemLanguage => "English";
    public virtual DateTime LocalTime => new(2026, 1, 1, 12, 0, 0);

    public virtual bool IsOnline => true;

    /// <summary>30 halves drawing; the simulation always takes 60 steps a second.</summary>
    public virtual int FramesPerSecond { get; set; } = 60;

    /// <summary>Time that the latest picture took from the one before; the host measures it.</summary>
    public float DrawSeconds { get; set; } = 1 / 60f;

    public virtual bool VerticalSync { get; set; } = true;
    public virtual bool KeepAwake { get; set; }

    public virtual void OpenWebPage(string address) { }
    public virtual void Quit() { }

    /// <summary>Signed-in user; the id is "" while nobody is signed in.</summary>
    public virtual string UserId { get; protected set; } = "";
    public virtual string UserName { get; protected set; } = "";

    public virtual void SignIn(Action<bool> done)
    {
        UserId = "player_00001";
        UserName = "Player";
        done(true);
    }

    public virtual void SignOut() => UserId = UserName = "";
}

public static class Device
{
    public static DeviceServices Services { get; set; } = new();
}
