/*
 * Lists every entry of the referral reward table as a block with a gold row and, where there are
 * any, its items. The list is rebuilt from Game each time the window is enabled.
 */
namespace tovo.Accounts;

/// <summary>What a referral earns at each castle level, in the order of the server's table.</summary>
public sealed class UIReferralRewardsOverlay : View
{
    private ScrollView scrollView = null!;

    protected override Node Build() =>
        Theme.Window(
            "ReferralRewards",
            Theme.Advice(Theme.Body("ReferralRewardsDescription")),
            scrollView = Theme.List().OpensAtStart()
        );

    protected override void OnEnabled() => DisplayPrizes();

    private static UIGameEventLeaderboardsPrizeDisplay Row() => Node.With<UIGameEventLeaderboardsPrizeDisplay>();

    private void DisplayPrizes()
    {
        // Without this, each reopening would add the whole table once more.
        scrollView.Content.DestroyChildren();
        foreach (var (level, reward) in Game.Instance.ReferralRewards)
        {
            var block = Node.With<UIGameEventRewardDisplay>($"{level}").In(scrollView.Content);
            block.title.Text = Localization.Get("JoinReward");
            var gold = Row().In(block.grid);
            gold.Set(UIReferAFriend.GoldText(reward), Utils.FormatCount(1), "gold_l");
            // Row is handed over as the maker of further rows. Without an item array the gold row
            // is the last of its block, so its border goes.
            if (reward.GetValue("items") is JsonArray items)
                block.Set(Localization.Get("CastleRewardsTitle", ("LEVEL", level)), items, Row);
            else
                gold.border.SetActive(false);
        }
    }
}
