/*
 * Builds each note as sine waves, with noise in some voices, in a fresh array of samples. Voices
 * given as a list of ratios go through Partials, which runs each partial along its own decay; the
 * others hand Render a function of time, which Blown supplies for the sustained ones. Both routes
 * end in Softened. No state outlives a call, so Score can cache notes by instrument, name and
 * beats.
 */
namespace Zund.Engine;

/// <summary>Renders one note held for some seconds; it may ring on after that.</summary>
public delegate float[] Instrument(float hertz, float seconds);

/// <summary>The synthesiser's voices. The same note always gives the same samples.</summary>
public static class Instruments
{
    private const float Rate = Audio.SampleRate;

    public static float[] Lute(float hertz, float seconds) =>
        Partials(hertz, seconds + 0.5f, 3, (1, 1), (2, 0.6f), (3, 0.42f), (4, 0.2f), (5, 0.14f), (7, 0.06f));

    public static float[] Harp(float hertz, float seconds) =>
        Partials(hertz, seconds + 1.2f, 2, (1, 1), (2, 0.35f), (3, 0.12f), (4, 0.05f));

    public static float[] Bell(float hertz, float seconds) =>
        Partials(hertz, seconds + 0.7f, 4.5f, (1, 1), (2, 0.3f), (2.76f, 0.25f), (5.4f, 0.1f));

    /// <summary>Struck metal, from a coin to an anvil.</summary>
    public static float[] Metal(float hertz, float seconds) =>
        Partials(hertz, seconds + 0.25f, 13, (1, 1), (1.47f, 0.7f), (2.09f, 0.6f), (2.56f, 0.4f), (3.9f, 0.3f));

    /// <summary>
    /// The held time is ignored: a knock lasts 0.14 seconds for a note of any length.
    /// </summary>
    public static float[] Wood(float hertz, float seconds) =>
        Partials(hertz, 0.14f, 42, (1, 1), (2.3f, 0.6f), (3.7f, 0.4f));

    public static float[] Flute(float hertz, float seconds) => Blown(hertz, seconds, 0.045f, 1, 0.16f, 0.12f, 0.03f);

    public static float[] Horn(float hertz, float seconds) =>
        Blown(hertz, seconds, 0.05f, 0.7f, 0.6f, 0.45f, 0.28f, 0.15f, 0.07f);

    /// <summary>A soft, bowed tone for drones.</summary>
    public static float[] Viol(float hertz, float seconds) => Blown(hertz, seconds, 0.35f, 0.8f, 0.45f, 0.25f, 0.12f);

    public static float[] Drum(float hertz, float seconds)
    {
        var skin = new Random(1);
        return Render(
            0.45f,
            time =>
            {
                // The pitch falls as the skin slackens.
                var turns = hertz * (time + 0.03f * (1 - MathF.Exp(-time * 30)));
                // The turns advance at hertz * (1 + 0.9 * e^(-30t)), so the tone starts at 1.9
                // times its pitch and settles. The noise dies far sooner, leaving a slap at the
                // front.
                return MathF.Sin(MathF.Tau * turns) * MathF.Exp(-time * 11)
                    + (skin.NextSingle() - 0.5f) * 0.5f * MathF.Exp(-time * 70);
            }
        );
    }

    /// <summary>Noise that swells and fades, brighter for higher notes: wind, paper, a shaker.</summary>
    public static float[] Rush(float hertz, float seconds)
    {
        var air = new Random(2);
        // The share of the gap to each random value that level closes: a one-pole low-pass filter
        // with its cutoff at hertz.
        var (level, follow) = (0f, 1 - MathF.Exp(-MathF.Tau * hertz / Rate));
        return Render(
            seconds,
            time =>
            {
                level += (air.NextSingle() * 2 - 1 - level) * follow;
                // The square root puts the peak a quarter of the way in.
                return level * 2 * MathF.Sin(MathF.PI * MathF.Sqrt(time / seconds));
            }
        );
    }

    /// <summary>A hummed syllable that rises and falls, as a small voice.</summary>
    public static float[] Hum(float hertz, float seconds) =>
        Render(
            seconds,
            time =>
            {
                var arc = MathF.PI * time / seconds;
                // The cosine is the integral of a pitch bend: the frequency is hertz * (1 + 0.18 *
                // sin(arc)), so 18% sharp halfway and back at hertz by the end.
                var angle = MathF.Tau * hertz * (time - 0.18f * seconds / MathF.PI * MathF.Cos(arc));
                return MathF.Sin(arc)
                    * (MathF.Sin(angle) + 0.5f * MathF.Sin(2 * angle) + 0.7f * MathF.Sin(arc) * MathF.Sin(4 * angle));
            }
        );

    /// <summary>Something struck or plucked: higher partials die away sooner.</summary>
    private static float[] Partials(
        float hertz,
        float length,
        float decay,
        params (float Ratio, float Level)[] partials
    )
    {
        var samples = new float[(int)(length * Rate)];
        // Partials from half the sample rate up would fold back as false lower tones.
        foreach (var (ratio, level) in partials.Where(partial => partial.Ratio * hertz < Rate / 2))
        {
            var fade = Math.Exp(-decay * Math.Sqrt(ratio) / Rate);
            var turn = Complex.FromPolarCoordinates(fade, Math.Tau * hertz * ratio / Rate);
            var wave = new Complex(level, 0);
            // One complex multiplication both turns and shrinks the wave. It starts on the real
            // axis, so the sine begins at zero.
            for (var i = 0; i < samples.Length; i++, wave *= turn)
                samples[i] += (float)wave.Imaginary;
        }
        return Softened(samples);
    }

    private static float[] Blown(float hertz, float seconds, float attack, params float[] harmonics) =>
        Render(
            seconds + attack,
            time =>
            {
                // An offset in time. From half a second on, it sways the pitch by about 0.5% (0.5
                // * 0.0016 * tau), five times a second.
                var vibrato = Math.Min(time, 0.5f) * 0.0016f * MathF.Sin(MathF.Tau * 5 * time) / 5;
                var angle = MathF.Tau * hertz * (time + vibrato);
                // A note shorter than its attack never reaches full level: 0.15 seconds on Viol
                // peaks at 0.25 / 0.35, about 0.71.
                var swell = Math.Min(1, Math.Min(time, seconds + attack - time) / attack);
                var (sum, brightness) = (0f, swell);
                // Harmonic i is scaled by swell to the power i + 1, so the tone is duller while it
                // is quiet.
                for (var i = 0; i < harmonics.Length; i++, brightness *= swell)
                    sum += harmonics[i] * brightness * MathF.Sin(angle * (i + 1));
                return sum;
            }
        );

    /// <summary>
    /// Calls wave once per sample in rising time; Drum and Rush draw random numbers there and
    /// depend on that order.
    /// </summary>
    private static float[] Render(float length, Func<float, float> wave)
    {
        var samples = new float[(int)(length * Rate)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = wave(i / Rate);
        return Softened(samples);
    }

    /// <summary>Ramps both ends, which would click otherwise.</summary>
    private static float[] Softened(float[] samples)
    {
        var (rise, fall) = (Math.Min(48, samples.Length), samples.Length / 10);
        for (var i = 0; i < rise; i++)
            samples[i] *= i / (float)rise;
        for (var i = 0; i < fall; i++)
            samples[^(i + 1)] *= i / (float)fall;
        return samples;
    }
}
