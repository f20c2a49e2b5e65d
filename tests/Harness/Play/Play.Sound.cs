namespace Zund.Harness;

// What the game plays, by the names of the clips.
public sealed partial class Play
{
    private readonly List<string> _heard = [];

    /// <summary>The last tap must have set off this clip, in place of the sound of any button or, once the server agreed, after it.</summary>
    public Play ShouldSound(string clip, bool onceAgreed = false) =>
        _heard.Contains(clip) && (clip == "Tap" || _heard.Contains("Tap") == onceAgreed)
            ? this
            : throw Failure($"Expected the sound {clip} alone, but heard {string.Join(", ", _heard)}");

    private void Hear(SoundClip clip) => _heard.Add(clip.Name);
}
