/*
 * Checks that preferences outlast a reopening of their file and that an unreadable file is kept
 * under another name. Each test works in a temporary folder of its own, and Dispose detaches the
 * static Preferences from it before deleting it.
 */
using Serilog.Events;

namespace Zund.Engine.Tests;

public sealed class PreferencesTests : StageTest, IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    /// <summary>
    /// Hides System.IO.File within this class, which is why that one is written out in full below.
    /// </summary>
    private string File => Path.Combine(_folder.FullName, "preferences.json");

    public void Dispose()
    {
        Preferences.Open(null);
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void ValuesSurviveARestartAndSecretsAreNotInTheClear()
    {
        var secrets = new SecurePreferences("key");
        Preferences.Open(File);
        Preferences.SetInt("volume", 25);
        secrets.SetString("id", "player-7");
        // A frame passes between setting the values and opening the file anew.
        Frame();

        Preferences.Open(File);
        Assert.Equal((25, "player-7"), (Preferences.GetInt("volume"), secrets.GetString("id")));
        Assert.DoesNotContain("player-7", System.IO.File.ReadAllText(File));
        Assert.False(new SecurePreferences("another key").Has("id"));
        // Only the owner may read or write the file. GetUnixFileMode throws on Windows.
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(File));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"volume\":")]
    [InlineData("[1]")]
    [InlineData("{\"volume\":{}}")]
    public void ADamagedFileIsSetAside(string text)
    {
        System.IO.File.WriteAllText(File, text);
        Preferences.Open(File);
        Assert.False(Preferences.Has("volume"));
        Assert.Equal(text, System.IO.File.ReadAllText(File + ".damaged"));
        // Errors are said on the terminal, too.
        Assert.Equal(LogEventLevel.Error, Assert.Single(Logged).Level);
    }
}
