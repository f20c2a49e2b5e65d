/*
 * Checks that opening the data folder takes group and world access from the game's own files and
 * leaves a stranger's file alone. It relies on Unix file modes.
 */
namespace Zund.Desktop.Tests;

public sealed class DataFolderTests : IDisposable
{
    private const UnixFileMode Owners = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    private const UnixFileMode Everybodys = Owners | UnixFileMode.GroupRead | UnixFileMode.OtherRead;

    private readonly string _folder = Directory.CreateTempSubdirectory("zund-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void WhatAnEarlierVersionLeftOpenIsClosedButNotWhatIsNotOurs()
    {
        string[] files = ["preferences.json", "save.db", "diary.txt"];
        // All three files start out readable by everybody, so any difference at the end comes from
        // the opening.
        foreach (var file in files)
        {
            File.WriteAllText(Path.Combine(_folder, file), "");
            File.SetUnixFileMode(Path.Combine(_folder, file), Everybodys);
        }

        DataFolder.Open(_folder, "test").Dispose();
        DataFolder.CloseLog();

        Assert.Equal([Owners, Owners, Everybodys], files.Select(it => File.GetUnixFileMode(Path.Combine(_folder, it))));
    }
}
