/*
 * Keeps a fixed cast of people whose ids and tokens are derived from a random key stored in one
 * JSON file, together with their progress and whoever is signed in. Choose either returns the
 * remembered person or shows a picker, and Remember records the outcome. Progress objects are
 * handed out live: callers change them and then call Save, which writes the whole state.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Zund.Services;

/// <summary>The made-up people whom a stand-in service signs in, and what it keeps of them between runs.</summary>
internal sealed class LocalIdentities
{
    public sealed class Progress
    {
        public HashSet<string> Achievements { get; init; } = [];
        public Dictionary<string, long> Scores { get; init; } = [];
        public int Sessions { get; set; }
    }

    private sealed class Saved
    {
        /// <summary>Makes this installation's people, and their tokens, its own.</summary>
        public byte[] Key { get; init; } = RandomNumberGenerator.GetBytes(32);
        public string? Remembered { get; set; }
        public Dictionary<string, Progress> Progress { get; init; } = [];
    }

    /// <summary>
    /// Names are part of what the ids are made from: changing one gives that person a new id and
    /// leaves the stored progress under the old one.
    /// </summary>
    private static readonly (string Name, string Portrait)[] Cast =
    [
        ("Alex Marsh", "avatar_108"),
        ("Robin Vale", "avatar_105"),
        ("Sam Okoro", "avatar_206"),
    ];

    private readonly string _path;
    private readonly Saved _saved;

    public LocalIdentities(string path)
    {
        (_path, _saved) = (path, StoredJson.Read<Saved>(path));
        // Signing needs the key, so _saved must be set first. An id is the first 16 of the 64 hex
        // digits.
        People = [.. Cast.Select(one => new LocalPerson(Sign("id " + one.Name)[..16], one.Name, one.Portrait))];
    }

    public IReadOnlyList<LocalPerson> People { get; }

    /// <summary>
    /// The differing prefixes "token " and "id " keep a token from being an extension of the public
    /// id.
    /// </summary>
    public string TokenOf(LocalPerson person) => Sign("token " + person.Id);

    /// <summary>
    /// The first request for a person adds an empty entry, which reaches the disk with the next
    /// Save.
    /// </summary>
    public Progress ProgressOf(LocalPerson person) =>
        _saved.Progress.GetValueOrDefault(person.Id) ?? (_saved.Progress[person.Id] = new Progress());

    /// <summary>Whoever has not signed out, without asking; else the player's pick, or nobody.</summary>
    public void Choose(StandInDesk desk, bool isGamesService, Action<LocalPerson?> chosen)
    {
        // A remembered id that matches nobody, as after a change of key, leads to the picker just
        // as null does.
        if (People.FirstOrDefault(person => person.Id == _saved.Remembered) is { } remembered)
            desk.Later(() => chosen(remembered));
        else
            desk.Show(new StandInSheet.Picker(isGamesService, People) { Answered = Picked });

        void Picked(int? choice)
        {
            var person = choice is { } index ? People[index] : null;
            // Saving comes first, so that the key behind this person's token is written before
            // chosen can hand the token on.
            Remember(person);
            chosen(person);
        }
    }

    public void Remember(LocalPerson? person)
    {
        _saved.Remembered = person?.Id;
        Save();
    }

    public void Save()
    {
        // The file holds the key, so on Unix a newly created one is readable and writable by its
        // owner only.
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            // Written aside first: a torn file would lose the key, and with it the way into linked kingdoms.
            using (var file = new FileStream(_path + ".new", options))
                JsonSerializer.Serialize(file, _saved);
            File.Move(_path + ".new", _path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The state in memory stays as it is, and a later Save writes all of it again.
            Log.Warning("Could not save {Path}: {Reason}", _path, error.Message);
        }
    }

    private string Sign(string text) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(_saved.Key, Encoding.UTF8.GetBytes(text)));
}
