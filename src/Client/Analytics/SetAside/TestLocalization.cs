namespace tovo.Metrics;

/// <summary>Flips the language every three seconds, to find labels that do not follow it.</summary>
public sealed class TestLocalization : Component
{
    protected override void OnStarted() => Repeat(Flip, firstDelay: 3, interval: 3);

    private static void Flip()
    {
        Log.Information("Language: {Language:l}", Localization.Language);
        Localization.Language = Localization.Language == Localization.English ? "ro" : Localization.English;
    }
}
