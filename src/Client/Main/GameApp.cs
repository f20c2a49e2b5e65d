namespace tovo;

/// <summary>The client's one entry. After <see cref="Start"/> the host runs the frames and draws them.</summary>
public static class GameApp
{
    private static TimeSpan _ageAtStart;

    internal static double SecondsSinceLaunch => _ageAtStart.TotalSeconds + Clock.Time;

    public static void Start(GameOptions options)
    {
        Stage.Reset(options.Clock);
        _ageAtStart = options.Age;
        PhoneServices.Current = options.Services;
        ZundEnvironment.Instance.BuildServer = options.Host;
        UseGatePort(options.Port);
        Preferences.Open(Path.Combine(options.Services.Device.DataFolder, "preferences.json"));
        GameLanguage.Restore();
        GameScenes.LoadStart();
    }

    /// <summary>For a host that learns the port only after the start; it must do so before the first frame.</summary>
    public static void UseGatePort(int port) => ZundEnvironment.Instance.GatePort = port;
}
