/*
 * Draws one title row in either of two modes. SetShowValues lists who holds the title;
 * SetAssignValues offers it to a castle's owner. Both go through Fill, which sets the shared parts
 * and remembers the title's id for AssignTitle. The icon is lit for opposite reasons: a held title
 * when showing, a free one when assigning.
 */
namespace tovo.UI;

/// <summary>One title, with its bonuses and its holder.</summary>
public sealed class UIWonderTitleItem : View
{
    private static readonly Color greenColor = Palette.Good;
    private static readonly Color redColor = Palette.Danger;

    private Label titleName = null!;
    private Label titleDescription = null!;
    private Label inactiveNoPlayer = null!;
    private Label assignedPlayerLabel = null!;
    private Image activeIcon = null!;
    private Image inactiveIcon = null!;
    private Image activePlayerBackground = null!;
    private Node activePlayer = null!;
    private Button _assignButton = null!;
    /// <summary>
    /// Set by Fill, and -1 until then; AssignTitle sends it to the server.
    /// </summary>
    private int currentTitleId = -1;
    private CastleCacheResource? _receiver;

    /// <summary>
    /// Each bonus becomes its percentage and its name, joined by a non-breaking space so that a
    /// line never wraps between them. A bonus id of -1 uses the term HeroSkillAllResources; other
    /// ids get their stem from Bonuses.
    /// </summary>
    public static string GettitleBonusesString(WonderTitle title) =>
        string.Join(
            ", ",
            from bonus in title.BonusesList
            let name = bonus.BonusId == WonderTitle.AllResources
                ? "AllResources"
                : Bonuses.TermStem((BonusType)bonus.BonusId)
            select $"{Utils.WithPercent($"{bonus.Percent}")}\u00A0{Localization.Get("HeroSkill" + name)}"
        );

    /// <summary>
    /// Leaves the grant button hidden, as Build made it.
    /// </summary>
    public void SetShowValues(WonderTitleKind titleKind, WonderTitle title)
    {
        Fill(titleKind, title, isLit: title.AssignedPlayer != null);
        inactiveNoPlayer.SetActive(title.AssignedPlayer == null);
    }

    /// <param name="receiver">The castle whose lord would get it.</param>
    public void SetAssignValues(WonderTitleKind titleKind, WonderTitle title, CastleCacheResource? receiver)
    {
        _receiver = receiver;
        var isFree = title.AssignedPlayer == null;
        Fill(titleKind, title, isLit: isFree);
        _assignButton.SetActive(isFree);
        // Rows are filled again whenever titles arrive, so the old endless pulse is stopped before
        // another starts.
        activeIcon.Node.KillTweens();
        // Only a free title pulses, between normal size and 1.08 times that, 0.7 seconds each way.
        if (isFree)
            activeIcon
                .Node.TweenScale(1.08f, 0.7f)
                .From(Vector3.One)
                .SetEase(Ease.InOutQuad)
                .SetLoops(-1, LoopType.Yoyo);
    }

    public void AssignTitle()
    {
        if (_receiver is not { } castle)
            return;
        var kingdomId = KingdomsHandler.GetRealKingdomId(castle.GridPosition);
        // The castle and kingdom are fixed when the button is pressed, but currentTitleId is read
        // when the player confirms.
        UIGeneralModalWithConfirmation.AskTerms(
            "AssignTitleConfirmationTitle",
            "AssignTitleConfirmationText",
            () => GameManager.Instance.AssignTitle(kingdomId, castle.OwnerID, currentTitleId, AssignTitleCallback)
        );
    }

    /// <param name="refusal">Null when the title is granted.</param>
    public static void AssignTitleCallback(Response? refusal)
    {
        // A grant closes the window; a refusal keeps it open so that the player can pick another
        // title.
        if (refusal == null)
            UIWindow.GoBack();
        else
            UINotification.Instance.ShowFailure(refusal.ReasonOr("WonderTitleError"));
    }

    /// <summary>
    /// The pulse loops without end, so it has to be stopped when the row is disabled.
    /// </summary>
    protected override void OnDisabled() => activeIcon.Node.KillTweens();

    protected override Node Build() =>
        Theme.CardRow(
            activeIcon = Theme.Icon(size: 128),
            inactiveIcon = Theme.Icon(size: 128).Opacity(0.55f),
            Ui.Column(
                    2,
                    titleName = Theme.Heading(),
                    titleDescription = Theme.Body().FontSize(30),
                    inactiveNoPlayer = Theme.Caption("WonderTitleNotAssigned").Hidden(),
                    activePlayer = Ui.Stack(
                            activePlayerBackground = Ui.Box(greenColor, 14).Cover(),
                            assignedPlayerLabel = Theme.Outlined().FontSize(28).Plain().OneLine()
                        )
                        .Pad(16, 4)
                        .Align(Align.Left)
                )
                .Grow(),
            _assignButton = Theme.Button("WonderGrant", AssignTitle).Small().Hidden()
        );

    private void Fill(WonderTitleKind kind, WonderTitle title, bool isLit)
    {
        currentTitleId = (int)kind;
        (titleName.Term, titleDescription.Text) = ($"The{kind}", GettitleBonusesString(title));
        // Term and sprite are made from the enum member's name: Queen gives TheQueen and theQueen.
        // Renaming a member breaks both lookups.
        activeIcon.SpriteName = inactiveIcon.SpriteName = $"the{kind}";
        activeIcon.SetActive(isLit);
        inactiveIcon.SetActive(!isLit);
        activePlayer.SetActive(title.AssignedPlayer != null);
        // Without a holder the name is null, but activePlayer is hidden then, so the text isn't
        // seen.
        assignedPlayerLabel.Text = Localization.Phrase("WonderTitleAssignedTo", title.AssignedPlayer?.TaggedName);
        // Relies on the order of WonderTitleKind: Architect (9) and below are green, Buffoon (10)
        // and above red.
        activePlayerBackground.Color = kind > WonderTitleKind.Architect ? redColor : greenColor;
    }
}
