/*
 * Shows one winner's rank, name and kingdom, with a button that opens the prizes. Set fills the
 * row and keeps the prizes in a field, from which ShowPrize reads them on a click.
 */
namespace tovo.Events;

/// <summary>A winner of a finished event.</summary>
public sealed class UIGameEventHistoryEntry : View
{
    private Label position = null!;
    private Label playerName = null!;
    private Label kingdomName = null!;
    private Button viewPrizeButton = null!;
    private JsonArray prizes = [];

    /// <param name="setupCallback">Prepares the prize panel for this kind of winner.</param>
    public void Set(
        string rank,
        string allianceAcronym,
        string name,
        string kingdom,
        JsonArray? won,
        Action setupCallback
    )
    {
        position.ShowRank(rank);
        playerName.Text = DisplayName.Join(allianceAcronym, name);
        kingdomName.Text = Localization.Fact("Kingdom", kingdom);
        prizes = won ?? [];
        // A winner without prizes keeps the button, but it can't be pressed.
        viewPrizeButton.Interactable = prizes.Count > 0;
        // The setup callback is registered before ShowPrize, so the panel knows the kind of winner
        // when the prizes are displayed.
        viewPrizeButton.Clicked.Set(setupCallback);
        viewPrizeButton.Clicked.Add(ShowPrize);
    }

    /// <summary>
    /// The rank is read back from the label, where ShowRank wrote it.
    /// </summary>
    public void ShowPrize() =>
        GameManager.Instance.uiScripts.uiGameEventLeaderboardPrizes.DisplaySinglePrize(position.Text, prizes);

    protected override Node Build() =>
        Theme
            .CardRow(
                EventWidgets.Rank(out position),
                Ui.Column(playerName = Theme.Strong().Plain().OneLine(), kingdomName = Theme.Caption().Plain()).Grow(),
                viewPrizeButton = Theme.IconButton("icon_gift", tone: Tone.Gold).Named("View Prize")
            )
            .Pad(24, 12, 24, 18);
}
