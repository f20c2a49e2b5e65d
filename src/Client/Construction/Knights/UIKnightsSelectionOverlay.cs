/*
 * Lists a card for each knight and lets the player hire one while none is serving. Enabling the
 * dialog builds the cards and then lets KnightView report the hired knight, upon which ShowKnight
 * locks the buttons, dims the other cards and shows the notice with the time left. A hire goes
 * through GoldSpending to GameManager, whose UpdateKnight signal brings the dialog up to date.
 */
namespace tovo.Construction;

/// <summary>The knights for hire. Only one serves at a time.</summary>
public sealed class UIKnightsSelectionOverlay : KnightView
{
    private const float DimmedAlpha = 0.4f;

    private readonly List<KnightUIComponents> knightsUIComponents = [];
    private Node _slots = null!;
    private Node blocker = null!;
    private Label blockerLabel = null!;

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("KnightsTitle"),
            () => UIModal.Instance.Hide(Node),
            Theme.Body("KnightsDescription").Centered(),
            _slots = Ui.Column(Theme.SmallGap),
            blocker = Theme.Slate(blockerLabel = Theme.Strong().Centered())
        );

    protected override void OnEnabled()
    {
        // Has to come before the base call, which runs ShowKnight at once and expects the cards to
        // be there.
        GetKnightsDetails();
        base.OnEnabled();
    }

    protected override void ShowKnight(Knight? hired)
    {
        blocker.SetActive(hired != null);
        ToggleHireButtons(hired == null);
        ToggleHightlightHero(hired?.ID);
    }

    protected override void ShowTimeLeft(Knight hired, string time) =>
        blockerLabel.Text = Localization.Get(
            "KnightHiredText",
            ("HERO_NAME", hired.Name),
            ("TIME", $"[76FF00]{time}[-]")
        );

    // Anew each time, because a log-in replaces the knights.
    private void GetKnightsDetails()
    {
        _slots.DestroyChildren();
        // Emptied along with the nodes, or the loops below would still reach the destroyed cards.
        knightsUIComponents.Clear();
        foreach (var knight in Game.Instance.Knights.Values.OrderBy(knight => knight.ID))
            knightsUIComponents.Add(new Node(knight.Name).Add(new KnightUIComponents(knight, HireKnight)).In(_slots));
    }

    private void ToggleHireButtons(bool enabled) =>
        knightsUIComponents.ForEach(slot => slot.hireButton.Interactable = enabled);

    /// <summary>
    /// With null all cards are fully visible. With knight 2 hired, his card stays at 1 and the
    /// others go to 0.4.
    /// </summary>
    private void ToggleHightlightHero(uint? knightID) =>
        knightsUIComponents.ForEach(slot =>
            slot.Fade(knightID == null || slot.knightID == knightID ? 1 : DimmedAlpha, 0.1f)
        );

    private void HireKnight(Knight knight) =>
        GoldSpending.Spend(
            knight.Cost,
            () =>
            {
                // Locked before the request leaves, so that a second tap cannot order another
                // knight while the answer is pending.
                ToggleHireButtons(false);
                GameManager.Instance.HireKnight(knight, OnHireFinished);
            }
        );

    /// <summary>
    /// After a success the buttons are left to ShowKnight, which the UpdateKnight signal calls. A
    /// refusal raises no such signal, so they are unlocked here.
    /// </summary>
    private void OnHireFinished(bool success)
    {
        if (success)
            SoundManager.Instance.PlayTroopsTrainingSound();
        else
            ToggleHireButtons(true);
    }
}
