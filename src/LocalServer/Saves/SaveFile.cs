using System.Text.Json;
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Zund.LocalServer;

/// <summary>The saved game: JSON documents in SQLite, all of them also held in memory.</summary>
internal sealed class SaveFile : IDisposable
{
    public const string FileName = "save.db";

    // Version 1 knew no migrations and version 2 no seal, so they must not open what has been through these.
    private const long FormatVersion = 3;
    private const long FirstSealed = 3;
    private const string CreateSeal = "CREATE TABLE seal (sum INTEGER NOT NULL); INSERT INTO seal VALUES (0);";

    private readonly FileStream? _folderLock;
    private readonly SqliteConnection _database;
    private long _version;

    /// <param name="folder">Null keeps the game in memory only.</param>
    /// <exception cref="SaveException">The save cannot be used, and has been left as it is.</exception>
    public SaveFile(string? folder)
    {
        _folderLock = folder is null ? null : Lock(folder);
        Location = folder is null ? ":memory:" : Path.Combine(folder, FileName);
        _database = new(new SqliteConnectionStringBuilder { DataSource = Location, Pooling = false }.ToString());
        try
        {
            Load();
        }
        catch (Exception error)
        {
            Dispose();
            throw error as SaveException ?? SaveException.For(Location, error);
        }
    }

    public string Location { get; }
    public Documents Documents { get; } = new();

    /// <summary>Whether the log was damaged, which ends with what it says before that.</summary>
    public bool HasLostChanges { get; private set; }

    /// <summary>Makes every write fail, as a bad disk would.</summary>
    public bool RejectsWrites
    {
        get => Execute("PRAGMA query_only") is 1L;
        set => Execute($"PRAGMA query_only = {value}");
    }

    /// <summary>Writes all changes or none. A null text deletes the document.</summary>
    /// <exception cref="SaveException">Nothing was written.</exception>
    public void Commit(Dictionary<DocumentKey, string?> changes)
    {
        if (changes.Count == 0)
            return;
        try
        {
            Write(changes);
        }
        catch (SqliteException error)
        {
            throw SaveException.For(Location, error);
        }
        _version = FormatVersion;
        KeepsLog = false;
        foreach (var (key, json) in changes)
            Documents.Set(key, json);
    }

    /// <summary>
    /// Closing would merge the log into the save and delete it. So the log stays until the first commit: with a save that is
    /// refused, whoever restores that from a copy needs it.
    /// </summary>
    private bool KeepsLog
    {
        set => sqlite3_db_config(_database.Handle, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, value ? 1 : 0, out _);
    }

    /// <summary>
    /// Once the players know of them. What is left of the damaged log would else follow the new one, and be taken for lost
    /// changes after the next kill.
    /// </summary>
    public void ForgetLostChanges()
    {
        if (HasLostChanges)
            Execute("PRAGMA wal_checkpoint(TRUNCATE)");
        HasLostChanges = false;
    }

    public void Dispose()
    {
        _database.Dispose();
        _folderLock?.Dispose();
    }

    private static FileStream Lock(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return File.Open(
                Path.Combine(folder, "save.lock"),
                FileMode.OpenOrCreate,
                FileAccess.Write,
                FileShare.None
            );
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw SaveException.For(folder, error);
        }
    }

    private void Write(Dictionary<DocumentKey, string?> changes)
    {
        using var transaction = _database.BeginTransaction();
        if (_version < FirstSealed)
            Execute(CreateSeal);
        if (_version != FormatVersion)
            Execute($"PRAGMA user_version = {FormatVersion}");
        Execute($"UPDATE seal SET sum = {Documents.SealAfter(changes)}");
        foreach (var (key, json) in changes)
        {
            using var command = _database.CreateCommand();
            command.CommandText = json is null
                ? "DELETE FROM documents WHERE owner = $owner AND name = $name"
                : "REPLACE INTO documents VALUES ($owner, $name, $json)";
            command.Parameters.AddRange([
                new("$owner", key.Owner),
                new("$name", key.Name),
                new SqliteParameter("$json", json ?? ""),
            ]);
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    private void Load()
    {
        RequireDatabaseOfLog();
        if (_folderLock != null && !File.Exists(Location))
            CreatePrivately();
        _database.Open();
        KeepsLog = true;
        if (HasLostChanges = SaveLog.HoldsMoreThan(CountLogged(), Location + "-wal"))
            Log.Error("The log of {Save} is damaged, and the last changes in it are lost", Location);
        if (Execute("PRAGMA integrity_check") is not "ok")
            throw new InvalidDataException("The integrity check failed");
        if (Execute("SELECT count(*) FROM sqlite_schema") is 0L)
            Create();
        _version = (long)Execute("PRAGMA user_version")!;
        if (_version > FormatVersion)
            throw SaveException.Newer(Location);
        if (_version < 1)
            throw new InvalidDataException("The format is unknown");
        ReadDocuments();
        if (_version >= FirstSealed && Execute("SELECT sum FROM seal") is var sum && !Documents.Seal.Equals(sum))
            throw new InvalidDataException("The content has changed since it was saved");

        // A commit to the write-ahead log outlives the process without waiting for the disk.
        Execute("PRAGMA journal_mode = WAL");
        Execute("PRAGMA synchronous = NORMAL");
        // What a migration takes out, such as a credential, must not linger in the file.
        Execute("PRAGMA secure_delete = ON");
    }

    /// <summary>SQLite would take an empty file beside its log for a new save, and throw the log away.</summary>
    private void RequireDatabaseOfLog()
    {
        var (save, log) = (new FileInfo(Location), new FileInfo(Location + "-wal"));
        if (log is { Exists: true, Length: > 0 } && save is not { Exists: true, Length: > 0 })
            throw new InvalidDataException("The log has lost its database");
    }

    /// <summary>How many frames of the log were sound enough to be read.</summary>
    private long CountLogged()
    {
        using var command = new SqliteCommand("PRAGMA wal_checkpoint(NOOP)", _database);
        using var row = command.ExecuteReader();
        return row.Read() ? row.GetInt64(1) : 0;
    }

    /// <summary>SQLite would let every user of the machine read it, and gives its log the same rights.</summary>
    private void CreatePrivately()
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        new FileStream(Location, options).Dispose();
    }

    private void Create() =>
        Execute(
            $"""
            PRAGMA synchronous = OFF;
            BEGIN;
            CREATE TABLE documents (owner INTEGER, name TEXT, json TEXT NOT NULL, PRIMARY KEY (owner, name));
            {CreateSeal}
            PRAGMA user_version = {FormatVersion};
            COMMIT;
            """
        );

    private void ReadDocuments()
    {
        using var command = new SqliteCommand("SELECT owner, name, json FROM documents", _database);
        using var rows = command.ExecuteReader();
        while (rows.Read())
        {
            var json = rows.GetString(2);
            JsonDocument.Parse(json).Dispose();
            Documents.Set(DocumentKey.Parse(rows.GetInt32(0), rows.GetString(1)), json);
        }
    }

    private object? Execute(string sql)
    {
        using var command = _database.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }
}
