namespace Zund.LocalServer.Chat;

/// <summary>A player's own words, or a term that can be said in any language. A string converts to the former.</summary>
/// <param name="Values">What the term's placeholders stand for.</param>
public sealed record Phrase(string Text, bool IsTerm = false, Dictionary<string, Phrase>? Values = null)
{
    public static implicit operator Phrase(string words) => new(words);

    public static Phrase Of(string term) => new(term, IsTerm: true);

    public Phrase With(string placeholder, Phrase value) =>
        this with
        {
            Values = new(Values ?? []) { [placeholder] = value },
        };

    public string In(string language = Phrasebook.English) =>
        IsTerm
            ? (Values ?? []).Aggregate(
                Phrasebook.Get(Text, language),
                (text, value) => text.Replace($"{{{value.Key}}}", value.Value.In(language))
            )
            : Text;

    /// <summary>What a client is sent beside the English text, to put it into its own language.</summary>
    internal Phrase? ForClient() => IsTerm ? this : null;
}
