namespace tovo.UI;

/// <summary>The question of how long a rally musters, while commanders lead. The troops are listed once it is answered.</summary>
public sealed class RallyTimeHelper(UIWindowSelectTroops parent) : View
{
    protected override Node Build() => RallyTimes.Dialog(Choose, parent.Close);

    private void Choose(int minutes)
    {
        parent.RallyMarchTime = minutes;
        SetActive(false);
        parent.Setup();
    }
}
