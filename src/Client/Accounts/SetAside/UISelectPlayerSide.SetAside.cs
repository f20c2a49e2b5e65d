namespace tovo.Accounts;

// What nothing calls now.
public sealed partial class UISelectPlayerSide
{
    public void ShowDailyRewardsModal() => Manager.StartRoutine(IShowDailyRewardsModal());
}
