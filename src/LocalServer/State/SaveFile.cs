/*
 * Holds the whole save as JSON text in a dictionary and mirrors it in one SQLite table. The
 * constructor locks the folder, opens the database and loads the rows; after that, reads are
 * served from the dictionary and Commit writes changes to both. The database goes first, so memory
 * never shows a change that was not committed. Dispose gives back the connection and the lock.
 */
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Zund.LocalServer;

internal readonly record struct DocumentKey(int Owner, string Name);

/// <summary>The saved game: JSON documents in SQLite, all of them also held in memory.</summary>
internal sealed class SaveFile : IDisposable
{
    public const string FileName = "save.db";
    /// <summary>
    /// Must stay a long: SQLite integers come back as boxed longs, and the pattern in Load would
    /// never match an int.
    /// </summary>
    private const long FormatVersion = 1;

    private readonly FileStream? _folderLock;
    private readonly SqliteConnection _database;
    private readonly Dictionary<DocumentKey, string> _documents = [];

    /// <param name="folder">Null keeps the game in memory only.</param>
    public SaveFile(string? folder)
    {
        _folderLock = folder is null ? null : Lock(folder);
        var path = folder is null ? ":memory:" : Path.Combine(folder, FileName);
        // With pooling, a disposed connection could keep the file open.
        _database = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            Load();
        }
        catch (Exception error) when (error is SqliteException or JsonException or InvalidDataException)
        {
            // The caller never gets an object whose constructor threw, so the connection and the
            // folder lock have to be released here.
            Dispose();
            throw new SaveException(
                $"The saved game {path} is damaged and was left as it is. Restore it, or move it away to start anew.",
                error
            );
        }
    }

    public IReadOnlyDictionary<DocumentKey, string> Documents => _documents;

    /// <summary>Writes all changes or none. A null text deletes the document.</summary>
    public void Commit(Dictionary<DocumentKey, string?> changes)
    {
        if (changes.Count == 0)
            return;
        using var transaction = _database.BeginTransaction();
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

        // Reached only once the transaction has committed. If a statement throws, the transaction
        // rolls back on disposal and the dictionary still matches the database.
        foreach (var (key, json) in changes)
        {
            if (json is null)
                _documents.Remove(key);
            else
                _documents[key] = json;
        }
    }

    public void Dispose()
    {
        // The database closes before the lock goes, so another process cannot enter the folder
        // while the file is still open.
        _database.Dispose();
        _folderLock?.Dispose();
    }

    private static FileStream Lock(string folder)
    {
        Directory.CreateDirectory(folder);
        try
        {
            // The open handle is the lock, not the file's existence. A save.lock left by a crashed
            // process therefore blocks nobody.
            return File.Open(
                Path.Combine(folder, "save.lock"),
                FileMode.OpenOrCreate,
                FileAccess.Write,
                FileShare.None
            );
        }
        catch (IOException error)
        {
            throw new SaveException(
                $"Another game is already running on {folder}. Close it, or choose another folder.",
                error
            );
        }
    }

    private void Load()
    {
        _database.Open();
        if (Execute("PRAGMA quick_check") is not "ok")
            throw new InvalidDataException("The integrity check failed");
        // No tables means a new file or a game in memory. Create also sets the version, so the
        // check below passes; a database with tables but another version is refused.
        if (Execute("SELECT count(*) FROM sqlite_schema") is 0L)
            Create();
        if (Execute("PRAGMA user_version") is not FormatVersion)
            throw new InvalidDataException("The format is unknown");
        // Every row is read before the journal mode, which SQLite stores in the file, is switched,
        // so a save with unreadable rows is rejected first.
        ReadDocuments();

        // A commit to the write-ahead log outlives the process without waiting for the disk.
        Execute("PRAGMA journal_mode = WAL");
        Execute("PRAGMA synchronous = NORMAL");
    }

    /// <summary>
    /// Table and version are set in one transaction, so a process that dies midway leaves no tables
    /// and the next start creates them again.
    /// </summary>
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
            // Parsed only to find broken JSON at startup, where the constructor reports it as
            // damage; the text itself is what is kept.
            JsonDocument.Parse(json).Dispose();
            _documents[new(rows.GetInt32(0), rows.GetString(1))] = json;
        }
    }

    private object? Execute(string sql)
    {
        using var command = new SqliteCommand(sql, _database);
        return command.ExecuteScalar();
    }
}
