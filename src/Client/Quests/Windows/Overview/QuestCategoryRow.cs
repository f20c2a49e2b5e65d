/*
 * Shows one quest section as a card with a badge, a countdown and a lock. Set fills the row and
 * starts the countdown, which stops at zero or when the row is disabled and starts again only with
 * the next Set. Card builds the frame and ties it to the quests window; UIRecommendedQuests also
 * calls it directly for the daily tasks. The two exposed buttons let that window change what a tap
 * does.
 */
namespace tovo.Quests;

/// <summary>The way into one section of the quests window.</summary>
public sealed class QuestCategoryRow(QuestsType questType) : View
{
    private static readonly Color disabledColor = Color.Hex(0xB8B0A0);
    private static readonly RarityColors[] rarityColors =
    [
        new(Rarity.Normal, Color.White),
        new(Rarity.VIP, Color.Hex(0xFFE08A)),
    ];

    private Image backgroundSprite = null!;
    private Image iconSprite = null!;
    private Label nameLabel = null!;
    private CounterBadge notificationsHolder = null!;
    private Node timerHolder = null!;
    private Label timerLabel = null!;
    private Node lockedIcon = null!;
    private int timeLeft;

    public Button buttonRef { get; private set; } = null!;
    public UIWindowButton WindowButton { get; private set; } = null!;

    public void Set(
        string iconName,
        string categoryName,
        int notificationCount,
        int secondsLeft,
        bool isLocked,
        Rarity rarity
    )
    {
        (iconSprite.SpriteName, nameLabel.Text, notificationsHolder.Count) = (
            iconName,
            categoryName,
            notificationCount
        );
        // Stores the time for Tick and draws it at once, as the first tick comes only a second
        // later.
        setTimerValue(timeLeft = secondsLeft);
        // Ends the countdown of an earlier Set. With two running, the time would drop by two each
        // second.
        CancelInvoke(Tick);
        // City quests pass 0, which starts no countdown and leaves the timer hidden.
        if (timeLeft >= 1)
            Repeat(Tick, 1, 1);
        lockedIcon.SetActive(isLocked);
        // First throws if the table has no entry for the rarity, so a new Rarity needs a colour
        // there.
        backgroundSprite.Color = isLocked ? disabledColor : rarityColors.First(entry => entry.rarity == rarity).color;
        buttonRef.Interactable = !isLocked;
        this.Opacity(isLocked ? 0.5f : 1);
    }

    public void setTimerValue(int seconds)
    {
        timerLabel.Text = TimedQuestKind.RefreshText(seconds);
        timerHolder.SetActive(seconds >= 1);
    }

    /// <summary>A card that opens a section: its picture, its name over what it is for, and what ends the row.</summary>
    internal static Button Card(
        QuestsType section,
        Image background,
        Node icon,
        Label name,
        Node timer,
        params Node[] end
    )
    {
        // The hint's term is made from the section's name, as in DailyTasksHint, so each section
        // shown by a card needs such a term.
        var text = Ui.Column(2, name, Theme.Caption($"{section}Hint"), timer).Grow();
        var card = Theme.Pressable(
            Ui.Stack(background.Cover(), Ui.Row(Theme.Gap, [icon, text, .. end]).Pad(28, 18, 28, 26)).BlocksInput()
        );
        // Carries the section, since the opening action below names only the window.
        card.Node.Add(new UIQuestsTypePicker(section));
        return card.Opens(() => GameManager.Instance.uiWindows.empireQuests).MinHeight(250);
    }

    internal static Node Timer(Label label) => Ui.Row(8, Theme.Icon("icon_clock", 40), label.FontSize(28).OneLine());

    protected override Node Build()
    {
        buttonRef = Card(
            questType,
            backgroundSprite = Ui.Image("frame_card"),
            Ui.Stack(iconSprite = Theme.Icon(size: 160), notificationsHolder = Theme.Badge()),
            nameLabel = Theme.Heading(),
            timerHolder = Timer(timerLabel = Theme.Strong()),
            lockedIcon = Theme.Icon("icon_lock", 72).Hidden(),
            Theme.Icon("arrow_right", 64)
        );
        WindowButton = buttonRef.Node.Require<UIWindowButton>();
        return buttonRef;
    }

    /// <summary>
    /// The countdown does not run on while the row is hidden, so the time has to be set afresh when
    /// it shows again.
    /// </summary>
    protected override void OnDisabled() => CancelInvoke(Tick);

    private void Tick()
    {
        // From 2 it shows 1, then reaches 0, which hides the timer and ends the repetition. It
        // counts ticks and does not read the clock; the next Set corrects any drift.
        setTimerValue(--timeLeft);
        if (timeLeft < 1)
            CancelInvoke(Tick);
    }
}
