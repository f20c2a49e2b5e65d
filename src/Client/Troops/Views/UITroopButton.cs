/*
 * Shows a troop as a card with its picture, name and number at home. Set takes everything from the
 * troop and the game state at that moment, including the lock, so the card must be set again after
 * troops or researches change. A locked troop gets a different background, a lock icon and a grey
 * picture.
 */
namespace tovo.Troops;

/// <summary>One troop in the barracks window's list.</summary>
public sealed class UITroopButton : View
{
    public const float Height = 310;

    private Label troopAmount = null!;
    private Label troopName = null!;
    private Image troopIcon = null!;
    private Image lockedBackgroundSprite = null!;
    private Image lockedSprite = null!;

    public Troop Troop { get; private set; } = null!;
    /// <summary>
    /// The answer as of the last Set, kept so that it agrees with what the card shows.
    /// </summary>
    public bool isLocked { get; private set; }

    public void Set(Troop troop)
    {
        (Troop, isLocked) = (troop, troop.IsLocked());
        Node.Name = $"Troop Tier: {troop.Tier} Type: {troop.Type}";
        troopAmount.Text = Utils.FormatNumber(troop.CountAtHome());
        troopName.Text = troop.Name;
        troopIcon.SpriteName = troop.SpriteName;
        // Set in both directions, since a card may pass from a locked troop to an open one.
        lockedBackgroundSprite.SetActive(isLocked);
        lockedSprite.SetActive(isLocked);
        troopIcon.Grey = isLocked;
    }

    protected override Node Build() =>
        Ui.Column(
                0,
                lockedBackgroundSprite = Ui.Image("frame_well").Cover(),
                troopIcon = Ui.Image().Size(170).Align(Align.Center),
                troopName = Theme.Strong().FontSize(28).Centered().Grow(),
                troopAmount = Theme.Caption().OneLine().Centered()
            )
            .Pad(12, 10, 12, 18)
            .Background("frame_card")
            .With(lockedSprite = Theme.Icon("icon_lock", 72).Anchor(Align.TopRight, -8, -10));
}
