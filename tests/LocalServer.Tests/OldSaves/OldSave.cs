using Microsoft.Data.Sqlite;

namespace Zund.LocalServer.Tests;

/// <summary>Saves as earlier versions wrote them. Never edit one: add another.</summary>
public static class OldSave
{
    /// <summary>
    /// Rowena, on the client id "device", is raising her castle to 13 and healing, under a shield. A new player is
    /// on "other device".
    /// </summary>
    public static void WriteVersionOne(string folder)
    {
        using var script = new StreamReader(typeof(OldSave).Assembly.GetManifestResourceStream("version-1.sql")!);
        Execute(folder, script.ReadToEnd());
    }

    public static void Execute(string folder, string sql)
    {
        using var database = new SqliteConnection($"Data Source={Path.Combine(folder, "save.db")};Pooling=false");
        database.Open();
        using var command = new SqliteCommand(sql, database);
        command.ExecuteNonQuery();
    }
}
