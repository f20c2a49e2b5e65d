namespace tovo.Reports;

/// <summary>The arrow that says whether a side was a little ahead in a bonus, or a little behind.</summary>
public sealed class BattleReportDiferential : View
{
    private const float Side = 44;

    private readonly Image win = Theme.Icon("arrow_up", Side);
    private readonly Image lose = Theme.Icon("arrow_down", Side);

    public void SetStatus(bool winMark, bool loseMark)
    {
        win.SetActive(winMark);
        lose.SetActive(loseMark);
    }

    protected override Node Build() => Ui.Stack(win, lose).Size(Side);
}
