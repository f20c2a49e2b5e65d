namespace tovo.Marches;

/// <summary>The question of how long a rally musters, while the lord leads.</summary>
public sealed class UIRallyTimeSelector(UISelectMarchTroops window) : View
{
    public void OpenTimeSelector() => SetActive(true);

    public void SetTime(int minutes)
    {
        window.rallyTime = minutes;
        SetActive(false);
    }

    protected override Node Build() => RallyTimes.Dialog(SetTime, () => SetActive(false));
}
