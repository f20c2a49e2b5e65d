namespace Zund.Client.Tests.UI;

/// <summary>The small components, many of which no screen carries: each row puts one on an empty stage and works it.</summary>
public partial class SmallComponentTests
{
    private static readonly Dictionary<string, Action<Play>> Checks = new([
        .. AnimationChecks(),
        .. ControlChecks(),
        .. FittingChecks(),
        .. ListChecks(),
    ]);

    public static TheoryData<string> Components => [.. Checks.Keys];

    [Scenarios]
    [MemberData(nameof(Components))]
    public void DoesItsJob(string component)
    {
        using var game = Play.Blank();
        Checks[component](game);
    }

    private static Node OnStage() => new("Thing", Stage.Root);

    private static Node Box(string name = "Box") => Ui.Box(Color.White).Size(200, 100).Named(name);

    private static ScrollView LongList() => Ui.Scroll(Ui.Column(new Node().Height(5000)));
}
