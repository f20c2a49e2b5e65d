/*
 * Prints a table of the length, peak and loudness of the game's sounds and music. Measure has the
 * Recorder play each clip and passes the samples to Print, which lets Loudness work out the
 * figures.
 */
using System.CommandLine;
using tovo.Accounts;
using Zund.Harness;

namespace Zund.Dev;

/// <summary>For judging the balance of the game's sounds by figures.</summary>
internal static class LoudnessCommand
{
    /// <summary>The middle of what the characters' voices are sped up by.</summary>
    private const float VoicePitch = 1.6f;

    public static Command Create()
    {
        var command = new Command("loudness", "Measures each sound and piece of music as the speaker gets it");
        command.SetAction(_ => Measure());
        return command;
    }

    private static void Measure()
    {
        // Opened with every clip that is taken below; add new ones here too.
        var speaker = Recorder.Open([.. SoundEffects.All, MusicThemes.Loading, MusicThemes.InGame]);
        Console.WriteLine("LUFS: the loudest 400 ms, the same without what lies below 250 Hz, and the average");
        Console.WriteLine($"{"", -28}{"seconds", 8}{"peak dB", 9}{"loudest", 9}{"small", 9}{"average", 9}");
        // Voices are recorded at VoicePitch, which also shortens them, so their seconds are those
        // heard in the game and not those of the clip.
        foreach (var clip in SoundEffects.All)
            Print(clip.Name, speaker.Take(clip, SoundEffects.Voices.Contains(clip) ? VoicePitch : 1));
        Print("Loading", speaker.Take(MusicThemes.Loading));
        var music = speaker.Take(MusicThemes.InGame);
        Print("InGame", music);
        // Cuts the one recording into pieces of equal length, which supposes that the theme's
        // parts all last equally long.
        foreach (var (index, part) in music.Chunk(music.Length / MusicThemes.PartCount).Index())
            Print($"  part {index + 1}", part);
    }

    private static void Print(string name, float[] samples)
    {
        var (peak, loudest, small, average) = Loudness.Of(samples);
        // The cast keeps the fraction: half as many samples as the rate print as 0.5.
        var seconds = samples.Length / (double)Audio.SampleRate;
        Console.WriteLine($"{name, -28}{seconds, 8:F1}{peak, 9:F1}{loudest, 9:F1}{small, 9:F1}{average, 9:F1}");
    }
}
