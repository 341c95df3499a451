/*
 * Signs in twice on one folder whose account file starts empty; the second sign-in uses a new
 * DesktopServices, so the id has to come from what the first one stored.
 */
using Engine;

namespace Desktop.Tests;

public sealed class AccountTests
{
    [Fact]
    public void An_account_left_empty_gets_an_id_that_stays()
    {
        string folder = Directory.CreateTempSubdirectory("account").FullName, file = Path.Combine(folder, "account.txt");
        File.WriteAllText(file, "");
        string first = SignIn(folder);
        Assert.True(first.Length >= 16);
        Assert.Equal(first, SignIn(folder));
        // Unix file modes are not supported on Windows.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        Directory.Delete(folder, recursive: true);
    }

    static string SignIn(string folder)
    {
        DeviceServices device = new DesktopServices(folder);
        device.SignIn(static signedIn => Assert.True(signedIn));
        return device.UserId;
    }
}
