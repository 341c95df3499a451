using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using Engine;

namespace Desktop;

/// <summary>The machine that the game runs on, and an account of its own that is made on the first start.</summary>
/// <param name="folder">Where the account's id is kept, apart from the save, so that it outlives a new beginning.</param>
sealed class DesktopServices(string folder) : DeviceServices
{
    static readonly CultureInfo system = CultureInfo.InstalledUICulture;

    readonly string accountFile = Path.Combine(folder, "account.txt");

    public override string SystemLanguage => system switch
    {
        { Name: "" } => "English",
        { Name: "zh-TW" or "zh-HK" or "zh-MO" } or { Parent.Name: "zh-Hant" } => "ChineseTraditional",
        { TwoLetterISOLanguageName: "zh" } => "ChineseSimplified",
        _ => new CultureInfo(system.TwoLetterISOLanguageName).EnglishName,
    };

    public override DateTime LocalTime => DateTime.Now;
    public override bool IsOnline => Http.Client.IsReachable;

    public override void SignIn(Action<bool> done)
    {
        try
        {
            UserId = ReadAccount();
            UserName = Environment.UserName;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("The account cannot be read", error);
        }
        done(UserId != "");
    }

    /// <summary>An empty file is what a full disk or a power cut left of a first start: nothing hangs on its id yet.</summary>
    string ReadAccount()
    {
        string id = File.Exists(accountFile) ? File.ReadAllText(accountFile).Trim('\0', ' ', '\r', '\n') : "";
        if (id != "")
        {
            StoredFile.MakePrivate(accountFile);
            return id;
        }
        id = Guid.NewGuid().ToString("N");
        StoredFile.Write(accountFile, id);
        return id;
    }

    public override void OpenWebPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? page) || page.Scheme is not ("https" or "http")) return;

        try
        {
            Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException)
        {
            Log.Info($"No browser opens {page}: {error.Message}");
        }
    }

    public event Action? Quitting;
    public override void Quit() => Quitting?.Invoke();
}
