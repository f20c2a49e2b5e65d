namespace tovo.Tutorial;

public sealed class NGUIPressButtonShowClean : NGUIPressButton
{
    /// <summary>The press closes all windows.</summary>
    public bool showClean { get; init; }

    protected override void ButtonPressed() => ReportAtOnce(showClean);
}
