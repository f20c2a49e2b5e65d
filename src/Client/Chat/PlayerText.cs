using System.Text.RegularExpressions;

namespace tovo.Chat;

/// <summary>What chat and mail share in showing other players' words.</summary>
public static class PlayerText
{
    public const string PastedCoordinates = @"\~([^)]*)\~";
    public const string TypedCoordinates = "#[^ ]*";

    /// <summary>What may be a link to a place, without its tildes; empty when there is none.</summary>
    public static string FindCoordinates(
        string text,
        string pasted = PastedCoordinates,
        string typed = TypedCoordinates
    ) =>
        text.Contains("~#") ? Regex.Match(text, pasted).Groups[1].Value
        : text.Contains('#') && text.IndexOf(':') != text.LastIndexOf(':') ? Regex.Match(text, typed).Value
        : "";

    /// <summary>The text with the places that were pasted into it as their links read.</summary>
    public static string WithoutTildes(string text) => Regex.Replace(text, "~(#[0-9:]+)~", "$1");

    /// <summary>A text of a mail or of the FAQ. What the game and its lords write also comes as a term, for the reader's language.</summary>
    public static string Read(JsonNode? json, string key) =>
        json.GetValue($"{key}Phrase") is { } phrase ? Spell(phrase) : json.Text(key);

    public static string Avatar(int avatarId) => User.FindAvatarSprite((uint)avatarId, true);

    public static void Copy(string text)
    {
        Clipboard.Text = text;
        UINotification.Instance.ShowReceived(Localization.Get("CoordinatesCopiedConfirmationTitle"), "advisor_circle");
    }

    private static string Spell(JsonNode phrase) =>
        phrase.Bool("isTerm")
            ? Localization.Get(
                phrase.Text("text"),
                [.. phrase.GetValue("values").Members().Select(value => (value.Key, (object?)Spell(value.Value)))]
            )
            : phrase.Text("text");
}
