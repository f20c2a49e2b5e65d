/*
 * Composes the loading and in-game music from note strings. A Tune pairs a row of chords with a
 * melody; Accompany turns the chords into broken chords over a held fifth, and ComposeInGame lays
 * the Parts end to end, each with its lead instrument and, where marked, drums. The scores are
 * built by the functions given to the clips, not when the fields are set.
 */
using static Zund.Engine.Instruments;

namespace tovo.Accounts;

/// <summary>Tunes of eight bars in D Dorian, six beats to the bar.</summary>
internal static class MusicThemes
{
    private const int BarBeats = 6;
    /// <summary>
    /// 48 beats, or 14.88 s at 0.31 s a beat; the ten parts last 148.8 s.
    /// </summary>
    private const int TuneBeats = 8 * BarBeats;
    private const float BeatSeconds = 0.31f;

    /// <summary>
    /// In the note strings a number after the colon is the length in beats, one if left out, and a
    /// dash is a rest. Each bar must add up to 6, as D5:2 A4 D5:2 E5 does. The tunes must stay
    /// above Parts, since static fields are set in textual order and Parts reads them.
    /// </summary>
    private static readonly Tune Verse = new(
        "Dm Dm C C F G Am Dm",
        "D5:2 A4 D5:2 E5 | F5:2 E5 D5:2 A4 | C5:2 E5 G5:2 E5 | D5 E5 C5 G4:3 | A4:2 C5 F5:2 E5 | D5:2 B4 G4:2 B4 | C5 B4 A4 E5:2 C5 | D5:5 -"
    );
    private static readonly Tune Refrain = new(
        "F C Dm Am F G C Dm",
        "A5:3 G5 F5 G5 | E5:2 G5 C5:3 | F5:3 E5 D5 F5 | E5:2 C5 A4:3 | A4 C5 F5 A5:2 F5 | G5:2 D5 B4:2 D5 | E5 G5 E5 C5:2 E5 | D5:5 -"
    );
    private static readonly Tune Interlude = new(
        "G Dm G Am F C Am Am",
        "D5:3 B4:3 | A4:4 F4:2 | G4:2 B4 D5:3 | E5:6 | F5:3 C5:3 | E5:3 G4:3 | A4:2 C5 E5:2 C5 | A4:6"
    );
    private static readonly Tune Fair = new(
        "Dm G Dm C Dm G Am Dm",
        "D5 E5 F5 A5:2 F5 | G5 F5 D5 B4:2 D5 | D5 E5 F5 A5:2 G5 | E5:2 C5 G4:3 | A5 G5 F5 D5:2 F5 | G5 A5 G5 D5:2 B4 | E5 D5 C5 A4:2 C5 | D5:5 -"
    );
    private static readonly Tune River = new(
        "Am F C G Dm F G Am",
        "E5:3 C5:2 D5 | C5:4 A4:2 | G4:2 C5 E5:2 C5 | D5:5 B4 | F5:3 D5:2 E5 | F5:2 E5 C5:3 | B4:2 D5 B4:2 G4 | A4:6"
    );
    private static readonly Tune Hearth = new(
        "C G Am F C G F Dm",
        "G5:2 E5 C5:2 E5 | D5:3 B4 C5 D5 | E5:2 C5 A4:2 B4 | A4 C5 F5 C5:3 | G5:2 A5 G5:2 E5 | D5:2 E5 D5 B4 G4 | A4 C5 D5 F5:2 E5 | D5:5 -"
    );

    /// <summary>The levels make all parts about equally loud. No tune follows itself, nor at the turn.</summary>
    private static readonly Part[] Parts =
    [
        new(Verse, Harp, 0.48f),
        new(Refrain, Flute, 0.36f, HasDrums: true),
        new(River, Viol, 0.42f),
        new(Fair, Flute, 0.36f, HasDrums: true),
        new(Hearth, Harp, 0.48f),
        new(Verse, Flute, 0.36f, HasDrums: true),
        new(Interlude, Viol, 0.42f),
        new(Refrain, Harp, 0.48f),
        new(Hearth, Flute, 0.36f, HasDrums: true),
        new(River, Harp, 0.52f),
    ];

    public static readonly SoundClip Loading = new(
        nameof(Loading),
        () => new Score(0.3f).Accompany(Refrain, Harp, 0).Add(Harp, Refrain.Melody, 0.75f).Loop(0.215f)
    );

    public static readonly SoundClip InGame = new(nameof(InGame), ComposeInGame);

    /// <summary>Of <see cref="InGame"/>, which all last equally long.</summary>
    public static int PartCount => Parts.Length;

    /// <summary>Each chord's root, fifth, octave and tenth.</summary>
    private static string[] Tones(string chord) =>
        chord switch
        {
            "Dm" => ["D3", "A3", "D4", "F4"],
            "C" => ["C3", "G3", "C4", "E4"],
            "F" => ["F2", "C3", "F3", "A3"],
            "G" => ["G2", "D3", "G3", "B3"],
            "Am" => ["A2", "E3", "A3", "C4"],
            _ => throw new ArgumentOutOfRangeException(nameof(chord), chord, null),
        };

    private static float[] ComposeInGame()
    {
        var score = new Score(BeatSeconds);
        foreach (var (index, part) in Parts.Index())
        {
            // Index 2 starts at beat 96, right where index 1 ends.
            var beat = index * TuneBeats;
            score.Accompany(part.Tune, Lute, beat).Add(part.Lead, part.Tune.Melody, part.Level, beat);
            // Both bars fill six beats (3 + 2 + 1 and 3 + 0.3 + 2.7), so the eight copies stay in
            // step with the tune.
            if (part.HasDrums)
                score.Add(Drum, Repeat("D2:3 A2:2 A2"), 0.3f, beat).Add(Rush, Repeat("-:3 A8:0.3 -:2.7"), 0.05f, beat);
        }
        return score.Loop(0.25f);
    }

    private static Score Accompany(this Score score, Tune tune, Instrument strings, int beat)
    {
        foreach (var tones in tune.Chords.Split(' ').Select(Tones))
        {
            // One note a beat, up and down: Dm gives D3 A3 D4 F4 D4 A3, which fills the bar.
            score.Add(strings, $"{tones[0]} {tones[1]} {tones[2]} {tones[3]} {tones[2]} {tones[1]}", 0.34f, beat);
            score.Add(Viol, $"{tones[0]}+{tones[1]}:{BarBeats}", 0.07f, beat);
            beat += BarBeats;
        }
        return score;
    }

    private static string Repeat(string bar) => string.Join(' ', Enumerable.Repeat(bar, TuneBeats / BarBeats));

    /// <summary>
    /// Needs eight chords and eight bars: a ninth chord would start at beat 48 and sound over the
    /// next part.
    /// </summary>
    private sealed record Tune(string Chords, string Melody);

    private sealed record Part(Tune Tune, Instrument Lead, float Level, bool HasDrums = false);
}
