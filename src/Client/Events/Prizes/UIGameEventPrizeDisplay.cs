/*
 * Shows one reward level as a card: a header with level, points and a status mark, and below it
 * the prizes. Set fills the texts and rows but not the mark, so the caller must follow it with
 * MarkReached or MarkDefault. The same card can be filled again, as Set clears the old rows first.
 */
namespace tovo.Events;

/// <summary>One threshold: the points that it needs, whether they are reached, and what it gives.</summary>
public sealed class UIGameEventPrizeDisplay : View
{
    /// <summary>
    /// Each state has two colours, one for the header and one for the patch behind the status icon.
    /// </summary>
    private static readonly Color defaultPrizeHeaderColor = Color.Hex(0x5C4630);
    private static readonly Color defaultPrizeStatusColor = Color.Hex(0x4A3624);
    private static readonly Color reachedPrizeHeaderColor = Color.Hex(0x18690E);
    private static readonly Color reachedPrizeStatusColor = Color.Hex(0x18511D);

    /// <summary>
    /// Made with the object rather than in Build, which only places it in the card.
    /// </summary>
    private readonly Node rewardsGrid = Ui.Column();
    private Label _level = null!;
    private Label prizePoints = null!;
    private Image prizeHeader = null!;
    private Image prizeStatusBackground = null!;
    private Image prizeStatusIcon = null!;

    /// <summary>
    /// The level is the number as the player reads it, counted from 1 by the caller.
    /// </summary>
    public void Set(GameEventPrize prize, int level)
    {
        _level.Text = Localization.Get("EventPrizeLevel", ("LEVEL", level));
        prizePoints.Text = "- " + Localization.Get("PointsAmount", ("AMOUNT", Utils.FormatNumber(prize.PointsNeeded)));
        // AddRows appends, so without this a second Set would show the old prizes as well.
        rewardsGrid.DestroyChildren();
        UIGameEventPrizeListing.AddRows(
            rewardsGrid,
            prize.Items,
            () => Node.With<UIGameEventPrizeListing>(),
            prize.PrizeType
        );
    }

    /// <summary>
    /// Both marks go through Mark, which sets the icon and both colours together, so nothing of the
    /// other state remains.
    /// </summary>
    public void MarkReached() => Mark("mark_check", reachedPrizeHeaderColor, reachedPrizeStatusColor);

    public void MarkDefault() => Mark("mark_x", defaultPrizeHeaderColor, defaultPrizeStatusColor);

    protected override Node Build() =>
        Theme.Card(
            Ui.Stack(
                prizeHeader = Ui.Image("frame_round").Cover(),
                Ui.Row(
                        Theme.SmallGap,
                        _level = Theme.Heading().FontSize(34),
                        prizePoints = Theme.Strong().OneLine().Grow(),
                        Ui.Stack(
                                prizeStatusBackground = Ui.Image("frame_round").Cover(),
                                prizeStatusIcon = Theme.Icon(size: 52)
                            )
                            .Size(96, 72)
                    )
                    .Pad(left: 24)
                    .OnDark()
            ),
            rewardsGrid
        );

    // Here the mark of what is still open is a chest: a cross would look like a failure.
    private void Mark(string icon, Color header, Color status)
    {
        // The icon is taken from the "Prizes" sprites, where "mark_x" is the chest.
        prizeStatusIcon.SetSprite("Prizes", icon);
        (prizeHeader.Color, prizeStatusBackground.Color) = (header, status);
    }
}
