/*
 * Turns a failure to open, read or write a save into a message that tells the player what to do,
 * with the error kept as its cause. SaveFile throws what For and Newer return. The cases in For
 * are tried in order, so the particular disk errors must stay above the general IOException, and
 * whatever matches none, such as an InvalidDataException, is reported as damage.
 */
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Zund.LocalServer;

/// <summary>The save cannot be used. The message is meant for the player.</summary>
public sealed class SaveException(string message, Exception? cause = null) : Exception(message, cause)
{
    // The system's error numbers, which an IOException carries.
    private const int Locked = 11;
    private const int NoSpace = 28;
    private const int ReadOnlyDisk = 30;
    /// <summary>
    /// Gives the same advice as a full disk, since freeing space helps with both.
    /// </summary>
    private const int OverQuota = 122;

    /// <summary>Says what an error in reading or writing a game's file or folder means.</summary>
    public static SaveException For(string path, Exception error) =>
        new(
            error switch
            {
                IOException { HResult: Locked } or SqliteException { SqliteErrorCode: SQLITE_BUSY } =>
                    $"Another game is already running on {path}. Close it, or choose another folder.",
                IOException { HResult: NoSpace or OverQuota }
                or SqliteException { SqliteErrorCode: SQLITE_FULL }
                or SqliteException { SqliteExtendedErrorCode: SQLITE_IOERR_SHMSIZE } =>
                    $"The disk that holds {path} is full. Free some space: the saved game is unharmed.",
                UnauthorizedAccessException
                or IOException { HResult: ReadOnlyDisk }
                or SqliteException { SqliteErrorCode: SQLITE_READONLY or SQLITE_PERM } =>
                    $"{path} is read-only. Allow writing to it, or choose another folder.",
                IOException or SqliteException { SqliteErrorCode: SQLITE_IOERR or SQLITE_CANTOPEN } =>
                    $"{path} cannot be read or written and was left as it is. {error.Message}",
                _ =>
                    $"The saved game {path} is damaged and was left as it is. Restore it, or move it away to start anew.",
            },
            error
        );

    /// <summary>
    /// Used when the stored version is above the one SaveFile writes. Being a SaveException
    /// already, it passes through SaveFile's constructor without For calling the save damaged.
    /// </summary>
    internal static SaveException Newer(string path) =>
        new($"The saved game {path} comes from a newer version of Zund and was left as it is. Update the game.");
}
