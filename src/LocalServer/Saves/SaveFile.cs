using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Zund.LocalServer;

/// <summary>The saved game: JSON documents in SQLite, all of them also held in memory.</summary>
internal sealed class SaveFile : IDisposable
{
    public const string FileName = "save.db";

    // Version 1 knew no migrations, so it must not open what they have changed.
    private const long FormatVersion = 2;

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
            if (error is SqliteException or JsonException or InvalidDataException)
                throw SaveException.For(Location, error);
            throw;
        }
    }

    public string Location { get; }
    public Documents Documents { get; } = new();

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
        foreach (var (key, json) in changes)
            Documents.Set(key, json);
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
        if (_version != FormatVersion)
            Execute($"PRAGMA user_version = {FormatVersion}");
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
        _database.Open();
        if (Execute("PRAGMA quick_check") is not "ok")
            throw new InvalidDataException("The integrity check failed");
        if (Execute("SELECT count(*) FROM sqlite_schema") is 0L)
            Create();
        _version = (long)Execute("PRAGMA user_version")!;
        if (_version > FormatVersion)
            throw SaveException.Newer(Location);
        if (_version < 1)
            throw new InvalidDataException("The format is unknown");
        ReadDocuments();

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

    private void Create() =>
        Execute(
            $"""
            PRAGMA synchronous = OFF;
            BEGIN;
            CREATE TABLE documents (owner INTEGER, name TEXT, json TEXT NOT NULL, PRIMARY KEY (owner, name));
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
