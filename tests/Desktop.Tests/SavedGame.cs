/*
 * Reads the devices of the account book straight from a data folder's save.db, read-only and
 * unpooled, so that no connection holds the file after the call.
 */
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Zund.Desktop.Tests;

internal static class SavedGame
{
    /// <summary>The players whom the save's devices lead to.</summary>
    public static JsonObject Devices(string folder)
    {
        using var save = new SqliteConnection($"Data Source={folder}/save.db;Mode=ReadOnly;Pooling=False");
        save.Open();
        using var query = new SqliteCommand("SELECT json FROM documents WHERE name LIKE '%AccountBook'", save);
        return JsonNode.Parse((string)query.ExecuteScalar()!)!["devices"]!.AsObject();
    }
}
