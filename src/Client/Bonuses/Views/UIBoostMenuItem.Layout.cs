/*
 * Builds the nodes of a boost row and keeps those that the rest of the class fills in, along with
 * two methods that change the row's look. Build has to run before ShowActive and ShowTime, which
 * use the fields it sets.
 */
namespace tovo.Boosts;

public sealed partial class UIBoostMenuItem
{
    private Node _card = null!;

    protected override Node Build() =>
        _card = Theme.CardRow(
            boostIcon = Theme.Slot(size: 136),
            Ui.Column(
                    2,
                    boostTitle = Theme.Strong(),
                    boostInfo = Theme.Caption(),
                    activesContainer = Ui.Row(
                            16,
                            timeLeftBackgorund = Ui.Stack(boostTimeLeftLabel = Theme.Outlined().FontSize(28).OneLine())
                                .Pad(22, 0)
                                .MinWidth(340)
                                .Height(50),
                            boostBonus = Theme.Strong().FontSize(38).Tint(Palette.Good)
                        )
                        .Margin(top: 6)
                )
                .Grow(),
            getItemsButton = Theme.Button("ActivateBoost", tone: Tone.Blue).Small()
        );

    /// <summary>
    /// Changes the countdown line, the card and the icon's frame together, so that a reused row
    /// goes back to its plain look. A caller that wants another frame, like SetAllianceBonus, has
    /// to set it afterwards.
    /// </summary>
    private void ShowActive(bool active)
    {
        activesContainer.SetActive(active);
        _card.Background(active ? "frame_card_gold" : "frame_card");
        boostIcon.Frame.SpriteName = IconSlot.FrameOf(active ? ItemRarity.Legendary : ItemRarity.None);
    }

    private void ShowTime(string text, Color urgency)
    {
        boostTimeLeftLabel.Text = text;
        timeLeftBackgorund.Background("frame_countdown", urgency);
    }
}
