using System.Globalization;

namespace Zund.Engine;

/// <summary>
/// Parts written as text and mixed to samples. A part is notes between spaces: "D4" lasts one beat, "F#4:1.5" one
/// and a half, "D3+A3" is a chord, "-" a rest, and "|" a bar line for the reader.
/// </summary>
public sealed class Score(float beatSeconds)
{
    private const string Scale = "C D EF G A B";
    private const float EchoTail = 0.9f;
    private const float EchoFeedback = 0.68f;

    private static readonly float[] EchoDelays = [0.0497f, 0.0571f, 0.0683f, 0.0797f];

    private readonly Dictionary<(Instrument, string Note, float Beats), float[]> _rendered = [];
    private readonly List<(int Start, float[] Samples, float Level)> _notes = [];
    private float _beats;

    /// <summary>The pitch of a note such as "A4", "F#3" or "Bb2".</summary>
    public static float Hertz(string note)
    {
        var semitone =
            Scale.IndexOf(note[0])
            + note[1] switch
            {
                '#' => 1,
                'b' => -1,
                _ => 0,
            }
            + 12 * (note[^1] - '0');
        return 440 * MathF.Pow(2, (semitone - 57) / 12f);
    }

    public Score Add(Instrument instrument, string part, float level = 1, float startBeat = 0)
    {
        var beat = startBeat;
        foreach (var word in part.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries))
        {
            var pieces = word.Split(':');
            var beats = pieces.Length > 1 ? float.Parse(pieces[1], CultureInfo.InvariantCulture) : 1;
            foreach (var note in pieces[0].Split('+').Where(note => note != "-"))
            {
                if (!_rendered.TryGetValue((instrument, note, beats), out var samples))
                    _rendered[(instrument, note, beats)] = samples = instrument(Hertz(note), beats * beatSeconds);
                _notes.Add((SampleAt(beat), samples, level));
            }
            beat += beats;
        }
        _beats = Math.Max(_beats, beat);
        return this;
    }

    /// <summary>A sound that rings out, with its loudest sample at <paramref name="peak"/>.</summary>
    public float[] Once(float peak, float echo = 0.15f) => Scaled(Mix(echo), peak);

    /// <summary>Exactly the written beats; what rings on past them is heard over the start, so it repeats without a seam.</summary>
    public float[] Loop(float peak, float echo = 0.3f)
    {
        var (whole, loop) = (Mix(echo), new float[SampleAt(_beats)]);
        for (var i = 0; i < whole.Length; i++)
            loop[i % loop.Length] += whole[i];
        return Scaled(loop, peak);
    }

    private static float[] Scaled(float[] samples, float peak)
    {
        var gain = peak / Math.Max(samples.Max(), -samples.Min());
        foreach (ref var sample in samples.AsSpan())
            sample *= gain;
        return samples;
    }

    /// <summary>A stone hall: a few delays that feed back and lose their highs.</summary>
    private static void AddEcho(float[] samples, float amount)
    {
        float[][] lines = [.. EchoDelays.Select(delay => new float[(int)(delay * Audio.SampleRate)])];
        var dulled = new float[lines.Length];
        for (var i = 0; i < samples.Length; i++)
        {
            var dry = samples[i];
            for (var n = 0; n < lines.Length; n++)
            {
                ref var delayed = ref lines[n][i % lines[n].Length];
                dulled[n] += (delayed - dulled[n]) * 0.45f;
                samples[i] += dulled[n] * amount / 2;
                delayed = dry + dulled[n] * EchoFeedback;
            }
        }
    }

    private int SampleAt(float beat) => (int)Math.Round((double)beat * beatSeconds * Audio.SampleRate);

    private float[] Mix(float echo)
    {
        var mix = new float[
            _notes.Max(note => note.Start + note.Samples.Length) + (echo > 0 ? (int)(EchoTail * Audio.SampleRate) : 0)
        ];
        foreach (var (start, samples, level) in _notes)
            for (var i = 0; i < samples.Length; i++)
                mix[start + i] += samples[i] * level;
        if (echo > 0)
            AddEcho(mix, echo);
        return mix;
    }
}
