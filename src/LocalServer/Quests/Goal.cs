using System.Text.Json;

namespace Zund.LocalServer.Quests;

/// <summary>What a quest or a daily task asks for, in the shape of the client's "requirement".</summary>
public sealed record Goal(string Type, string What, int Level = 0, long HowMany = 0)
{
    public const string Miscellaneous = "miscellaneous";
    public const string Alliance = "alliance";
    public const string Email = "email";

    // The client's words for "of any kind".
    private bool TakesAnything => What is "" or "resource" or "troops" || What == Type;

    public static string WordFor(Enum member) => JsonNamingPolicy.CamelCase.ConvertName(member.ToString());

    /// <summary>A higher level or tier than was asked for counts too.</summary>
    public bool Counts(Feat feat) => feat.Type == Type && (TakesAnything || feat.What == What) && feat.Level >= Level;
}
