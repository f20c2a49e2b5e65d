/*
 * Writes the loading and in-game music as note strings and turns them into looping scores. Each
 * tune has a chord string beside it, one chord to a bar, and Accompany spreads those chords under
 * the melody from a given beat. ComposeInGame lays its sections end to end and measures each by
 * its chords, so a tune and its chords must fill the same number of bars.
 */
using static Zund.Engine.Instruments;

namespace tovo.Accounts;

/// <summary>Two tunes in D Dorian, six beats to the bar.</summary>
internal static class MusicThemes
{
    private const int BarBeats = 6;

    /// <summary>
    /// A number after the colon is a length in beats, and a note without one lasts a single beat:
    /// the first bar is 2 + 1 + 2 + 1 = 6.
    /// </summary>
    private const string Verse =
        "D5:2 A4 D5:2 E5 | F5:2 E5 D5:2 A4 | C5:2 E5 G5:2 E5 | D5 E5 C5 G4:3 | A4:2 C5 F5:2 E5 | D5:2 B4 G4:2 B4 | C5 B4 A4 E5:2 C5 | D5:5 -";
    private const string VerseChords = "Dm Dm C C F G Am Dm";
    private const string Refrain =
        "A5:3 G5 F5 G5 | E5:2 G5 C5:3 | F5:3 E5 D5 F5 | E5:2 C5 A4:3 | A4 C5 F5 A5:2 F5 | G5:2 D5 B4:2 D5 | E5 G5 E5 C5:2 E5 | D5:5 -";
    private const string RefrainChords = "F C Dm Am F G C Dm";
    private const string Interlude =
        "D5:3 B4:3 | A4:4 F4:2 | G4:2 B4 D5:3 | E5:6 | F5:3 C5:3 | E5:3 G4:3 | A4:2 C5 E5:2 C5 | A4:6";
    private const string InterludeChords = "G Dm G Am F C Am Am";

    public static readonly SoundClip Loading = new(
        nameof(Loading),
        () => new Score(0.3f).Accompany(RefrainChords, Harp, 0).Add(Harp, Refrain, 0.75f).Loop(0.3f)
    );

    public static readonly SoundClip InGame = new(nameof(InGame), ComposeInGame);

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
        (string Tune, string Chords, Instrument Lead, float Level, bool Drums)[] sections =
        [
            (Verse, VerseChords, Harp, 0.8f, false),
            (Verse, VerseChords, Flute, 0.36f, true),
            (Refrain, RefrainChords, Flute, 0.36f, true),
            (Interlude, InterludeChords, Viol, 0.3f, false),
            (Refrain, RefrainChords, Harp, 0.8f, false),
            (Verse, VerseChords, Flute, 0.36f, true),
        ];
        var score = new Score(0.31f);
        var beat = 0;
        foreach (var (tune, chords, lead, level, drums) in sections)
        {
            // Eight chords make 8 × 6 = 48 beats, so the next section starts 48 beats later. A
            // longer tune would run into it, a shorter one would leave a gap.
            var bars = chords.Split(' ').Length;
            score.Accompany(chords, Lute, beat).Add(lead, tune, level, beat);
            // Both patterns fill exactly one bar, 3 + 2 + 1 and 3 + 0.3 + 2.7 beats; otherwise the
            // repeats would drift away from the tune.
            if (drums)
                score
                    .Add(Drum, Repeat("D2:3 A2:2 A2", bars), 0.3f, beat)
                    .Add(Rush, Repeat("-:3 A8:0.3 -:2.7", bars), 0.05f, beat);
            beat += bars * BarBeats;
        }
        return score.Loop(0.34f);
    }

    private static Score Accompany(this Score score, string chords, Instrument strings, int beat)
    {
        foreach (var tones in chords.Split(' ').Select(Tones))
        {
            // One beat to a tone, up and back down: Dm gives D3 A3 D4 F4 D4 A3, while the viol
            // below holds D3 and A3 for the whole bar.
            score.Add(strings, $"{tones[0]} {tones[1]} {tones[2]} {tones[3]} {tones[2]} {tones[1]}", 0.34f, beat);
            score.Add(Viol, $"{tones[0]}+{tones[1]}:{BarBeats}", 0.07f, beat);
            beat += BarBeats;
        }
        return score;
    }

    private static string Repeat(string bar, int times) => string.Join(' ', Enumerable.Repeat(bar, times));
}
