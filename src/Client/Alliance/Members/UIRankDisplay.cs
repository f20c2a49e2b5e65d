/*
 * Draws the badge and name of one rank, with a tick and a dark overlay that SetSelected and
 * SetNormal switch.
 */
namespace tovo.Alliances;

/// <summary>The face of a rank's button: ticked when chosen, and dimmed otherwise.</summary>
public sealed class UIRankDisplay(int rank) : View
{
    private Node check = null!;
    private Node darkOverlay = null!;

    public void SetSelected() => Show(isSelected: true);

    public void SetNormal() => Show(isSelected: false);

    /// <summary>
    /// The rank picks both badge and name: 3 gives the term AllianceRank3Name. Neither mark is
    /// hidden here, so one of the two setters has to follow.
    /// </summary>
    protected override Node Build() =>
        Theme
            .Card(
                Theme.Icon(AllianceRanks.Badge(rank), 130).Align(Align.Center),
                Theme.Strong($"AllianceRank{rank}Name").FontSize(30).OneLine().Centered()
            )
            .Pad(14, 20, 14, 26)
            .With(
                darkOverlay = Ui.Box(Color.Hex(0x3A2A1A, 0.22f), 20).Cover(4),
                check = Theme.Icon("mark_check", 72).Anchor(Align.TopRight, 8, 12)
            );

    private void Show(bool isSelected)
    {
        check.SetActive(isSelected);
        darkOverlay.SetActive(!isSelected);
    }
}
