namespace Zund.Harness;

/// <summary>How loud a sound is, after ITU-R BS.1770: its loudest 400 ms and its average in LUFS.</summary>
/// <param name="Peak">Its highest sample, in dB.</param>
/// <param name="Small">The loudest 400 ms on a speaker too small for anything below 250 Hz.</param>
public readonly record struct Loudness(double Peak, double Loudest, double Small, double Average)
{
    private const int Window = Audio.SampleRate * 4 / 10;
    private const int Hop = Window / 8;

    public static Loudness Of(float[] samples)
    {
        var heard = new Filter(1681.97, 0.70718, shelf: 3.99984).Of(samples.Select(sample => (double)sample));
        heard = new Filter(38.1355, 0.50033).Of(heard);
        var small = new Filter(250, Math.Sqrt(0.5)).Of(heard);
        return new(
            20 * Math.Log10(samples.Max(Math.Abs)),
            LoudestWindow(heard),
            LoudestWindow(small),
            Lufs(heard.Average(sample => sample * sample))
        );
    }

    private static double LoudestWindow(double[] samples) =>
        Lufs(
            Enumerable
                .Range(0, Math.Max(1, (samples.Length - Window) / Hop + 1))
                .Max(hop => samples.Skip(hop * Hop).Take(Window).Sum(sample => sample * sample) / Window)
        );

    private static double Lufs(double power) => 10 * Math.Log10(power) - 0.691;

    /// <summary>Takes away what lies below a frequency or, as a shelf, lifts what lies above it by some decibels.</summary>
    private sealed class Filter
    {
        private readonly double[] _ahead;
        private readonly double[] _back;

        public Filter(double hertz, double q, double? shelf = null)
        {
            var k = Math.Tan(Math.PI * hertz / Audio.SampleRate);
            var scale = 1 + k / q + k * k;
            var high = Math.Pow(10, (shelf ?? 0) / 20);
            var (middle, low) = shelf == null ? (0, 0) : (Math.Pow(high, 0.49967) * k / q, k * k);
            _ahead = [(high + middle + low) / scale, 2 * (low - high) / scale, (high - middle + low) / scale];
            _back = [2 * (k * k - 1) / scale, (1 - k / q + k * k) / scale];
        }

        public double[] Of(IEnumerable<double> samples)
        {
            var (first, second) = (0.0, 0.0);
            return [.. samples.Select(Next)];

            double Next(double sample)
            {
                var output = _ahead[0] * sample + first;
                first = _ahead[1] * sample - _back[0] * output + second;
                second = _ahead[2] * sample - _back[1] * output;
                return output;
            }
        }
    }
}
