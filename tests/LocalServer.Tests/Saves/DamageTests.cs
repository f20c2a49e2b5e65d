/*
 * Damages a save or its write-ahead log byte by byte and checks that the loss is noticed: the save
 * is refused with a SaveException, or the player gets a letter about it. Seeds.Write makes the
 * sound save, WriteLogged adds a log with changes that the save itself lacks, and Content turns a
 * save into text for comparison. The tests put the files in place themselves before they open
 * them, so no game may be running on the folder at that point.
 */
using Zund.LocalServer.Chat;

namespace Zund.LocalServer.Tests;

/// <summary>What a bad disk does to a save.</summary>
public sealed class DamageTests : IDisposable
{
    /// <summary>
    /// The length of the header at the start of an SQLite file, of which the first test tries each
    /// byte.
    /// </summary>
    private const int FileHeader = 100;

    private readonly TempFolder _folder = new();

    private string SavePath => Path.Combine(_folder.Path, SaveFile.FileName);

    /// <summary>
    /// SQLite keeps its write-ahead log beside the database under this ending.
    /// </summary>
    private string LogPath => SavePath + "-wal";

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_flipped_bit_is_noticed_or_harmless()
    {
        Seeds.Write(Seed.Midgame, _folder.Path, TimeProvider.System);
        var (sound, content) = (File.ReadAllBytes(SavePath), Content());
        var random = new Random(1);
        // The whole header, and 400 places drawn from the entire file, which may repeat.
        var places = Enumerable
            .Range(0, FileHeader)
            .Concat(random.GetItems(Enumerable.Range(0, sound.Length).ToArray(), 400));
        List<string> silent = [];
        foreach (var place in places)
        {
            var bytes = sound.ToArray();
            // Flips exactly one of the eight bits in a fresh copy, so damage does not add up from
            // turn to turn.
            bytes[place] ^= (byte)(1 << random.Next(8));
            File.WriteAllBytes(SavePath, bytes);
            try
            {
                if (Content() != content)
                    silent.Add($"{place}");
            }
            catch (SaveException) { }
            // A log left from this turn would otherwise be applied to the next damaged copy.
            foreach (var log in Directory.GetFiles(_folder.Path, "save.db-*"))
                File.Delete(log);
        }
        Assert.Empty(silent);
    }

    [Fact]
    public void A_refused_save_keeps_the_log_that_a_sound_copy_needs()
    {
        var (sound, log) = WriteLogged();
        var damaged = sound.ToArray();
        // Wipes all but the first 4096 bytes; the sound array is untouched because ToArray copied
        // it.
        damaged.AsSpan(4096).Clear();
        File.WriteAllBytes(SavePath, damaged);

        Assert.Contains("damaged", Assert.Throws<SaveException>(() => new TestGame(Seed.New, _folder.Path)).Message);

        // The refusal must write to neither file. The sound copy and the kept log then give the
        // gold with the 777 that only the log holds.
        Assert.Equal(damaged, File.ReadAllBytes(SavePath));
        Assert.Equal(log, File.ReadAllBytes(LogPath));
        File.WriteAllBytes(SavePath, sound);
        using var restored = new TestGame(Seed.New, _folder.Path);
        Assert.Equal(12_777, restored.With(player => player.Wallet.Gold));
    }

    [Theory]
    [InlineData(null)]
    [InlineData(20)] // In the header, without which none of it counts.
    [InlineData(20_000)]
    [InlineData(-4110)] // In the salt of the last page.
    public void A_player_hears_of_changes_that_a_damaged_log_has_lost(int? place)
    {
        var (_, log) = WriteLogged();
        // A negative place counts from the end. A log frame is a 24-byte header and a 4096-byte
        // page, 4120 in all, so -4110 hits byte 10 of the last header, inside the salt at bytes 8
        // to 15.
        if (place is { } at)
            log[at < 0 ? log.Length + at : at] ^= 1;
        File.WriteAllBytes(LogPath, log);

        byte[] save;
        using (var game = new TestGame(Seed.New, _folder.Path))
        {
            // One letter for a damaged log, none for a sound one. The files are copied while the
            // game is open, as a kill would leave them.
            Assert.Equal(place is null ? 0 : 1, Letters(game));
            (save, log) = (File.ReadAllBytes(SavePath), File.ReadAllBytes(LogPath));
        }

        // Killed once more, it has lost nothing further.
        File.WriteAllBytes(SavePath, save);
        // Starting again from that state must neither repeat the letter nor lose it.
        File.WriteAllBytes(LogPath, log);
        using var next = new TestGame(Seed.New, _folder.Path);
        Assert.Equal(place is null ? 0 : 1, Letters(next));

        static int Letters(TestGame game) =>
            game.With(player =>
                player.PeekAll<SystemMessage>().Count(letter => letter.Subject.Text == "LetterLostProgressSubject")
            );
    }

    /// <summary>Leaves the folder as a killed game does, which has just given its player 777 gold.</summary>
    private (byte[] Save, byte[] Log) WriteLogged()
    {
        Seeds.Write(Seed.Midgame, _folder.Path, TimeProvider.System);
        var save = File.ReadAllBytes(SavePath);
        byte[] log;
        using (var game = new TestGame(Seed.New, _folder.Path))
        {
            game.With(player => player.Wallet.AddGold(777));
            // Read before the game closes, because SQLite moves the log into the database on a
            // clean close. Putting the earlier save back beside it leaves the 777 gold in the log
            // alone.
            log = File.ReadAllBytes(LogPath);
        }
        File.WriteAllBytes(SavePath, save);
        File.WriteAllBytes(LogPath, log);
        return (save, log);
    }

    /// <summary>
    /// Sorted by ordinal order, so that two saves with the same documents give the same text
    /// however they are stored.
    /// </summary>
    private string Content()
    {
        using var save = new SaveFile(_folder.Path);
        return string.Join(
            '\n',
            save.Documents.All.Select(key => $"{key} {save.Documents.Find(key)!.Json}").Order(StringComparer.Ordinal)
        );
    }
}
