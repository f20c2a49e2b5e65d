/*
 * Shows a lock or a new-offer mark over the black market building and opens its window on a tap.
 * The view checks again repeatedly while enabled, so a castle upgrade, a visit to the market or a
 * new day shows without any event. The visit is stored in the preferences by MarkSeen, which the
 * market window calls too.
 */
using System.Globalization;

namespace tovo.Store;

/// <summary>What floats over the black market: a lock until it opens, then a mark until today's offer has been seen.</summary>
public sealed class UIBlackMarketBuilding : View
{
    public const int OpensAtCastleLevel = GameManager.VeteranCastleLevel;

    private const string SeenKey = "showBlackMarketIndicator";

    private Node indicatorGO = null!;
    private Node lockedGO = null!;

    private static bool IsLocked => Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE) < OpensAtCastleLevel;

    /// <summary>
    /// Any visit since midnight UTC counts. A missing or unreadable entry counts as unseen, so the
    /// mark appears.
    /// </summary>
    private static bool IsSeenToday =>
        DateTime.TryParse(Preferences.GetString(SeenKey), CultureInfo.InvariantCulture, out var seen)
        && seen >= Game.Instance.CurrentUtcTime.Date;

    /// <summary>
    /// Written in the invariant culture because IsSeenToday parses it so; a change of language
    /// cannot make the stored time unreadable.
    /// </summary>
    public static void MarkSeen() =>
        Preferences.SetString(SeenKey, Game.Instance.CurrentUtcTime.ToString(CultureInfo.InvariantCulture));

    public static void ShowBlackMarketWindow()
    {
        // The lock can be tapped too, and then explains itself instead of opening the market.
        if (IsLocked)
            UIGeneralModal.InformTerms("BlackMarketTitle", "BlackMarketLocked");
        else
            UIWindow.Show(GameManager.Instance.uiScripts.blackMarket);
    }

    public void CheckForBlackMarketIcon()
    {
        lockedGO.SetActive(IsLocked);
        indicatorGO.SetActive(!IsLocked && !IsSeenToday);
    }

    protected override Node Build() =>
        Ui.Stack(
            indicatorGO = Theme
                .IconButton("icon_bag", ShowBlackMarketWindow, Tone.Gold, 96)
                .Named("New Offer")
                .Hidden(),
            lockedGO = Theme.Icon("icon_lock", 72).OnTap(ShowBlackMarketWindow).Hidden()
        );

    protected override void OnEnabled() => Repeat(CheckForBlackMarketIcon, 0.001, 1);

    protected override void OnDisabled() => CancelInvoke(CheckForBlackMarketIcon);
}
