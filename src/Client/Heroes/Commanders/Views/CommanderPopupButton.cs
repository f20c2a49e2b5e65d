using static tovo.Heroes.TroopsAndCommandersCommonData;

namespace tovo.Heroes;

/// <summary>A commander's small picture, with his level and rank or the parts that would recruit him.</summary>
public sealed class CommanderPopupButton : ResourceLoaderHelper
{
    public const float Height = 188;
    private const string talentPartsNeededStringFormat = "<#{0}>{1}</color>/{2}";

    private Image avatarBackgroundFrame = null!;
    private Image avatar = null!;
    private Node starsContainer = null!;
    private Node levelContainer = null!;
    private Label levelLabel = null!;
    private Node lockedCommanderContainer = null!;
    private Label partsCounterLabel = null!;
    private Node selectedCommanderContainer = null!;
    private DisabledElementHelper activeArea = null!;
    private CounterBadge _notificationBubbleRef = null!;
    private Action<uint>? _selected;

    /// <summary>The entry is a button only once somebody listens.</summary>
    public event Action<uint> onUserSelectedCommander
    {
        add
        {
            _selected += value;
            Theme.Pressable(Node, OnClick);
        }
        remove => _selected -= value;
    }

    public bool starsEnabled { get; set; } = true;
    public bool levelEnabled { get; set; } = true;
    public bool notificationEnabled { get; set; }
    public Commander? AttachedCommander { get; private set; }

    public void Setup(Commander cmd)
    {
        AttachedCommander = cmd;
        avatarBackgroundFrame.SpriteName = GetBackgroundSpriteForRarity(cmd.staticData.CommanderRarity);
        avatar.Sprite = GetObject<Sprite>(cmd.SmallImagePath);
        activeArea.SetAsDisabled(!cmd.IsUnlocked);
        SetAsSelected(false);
        lockedCommanderContainer.SetActive(!cmd.IsUnlocked);
        levelContainer.SetActive(cmd.IsUnlocked && levelEnabled);
        levelLabel.Text = $"{cmd.Level}";
        starsContainer.SetActive(cmd.IsUnlocked && starsEnabled);
        starsContainer.DestroyChildren();
        starsContainer.With(
            Enumerable.Range(0, cmd.playerData.Rank).Select(_ => Theme.Icon(commanderRankStar, 40).Node)
        );
        CheckForNotifications();
    }

    public void OnClick()
    {
        if (AttachedCommander != null)
            _selected?.Invoke(AttachedCommander.CommanderID);
    }

    public void SetAsSelected(bool selected) => selectedCommanderContainer.SetActive(selected);

    public string TalentPartsNeededForSummonFormated()
    {
        var talent = AttachedCommander?.staticData.Talents[0];
        var (owned, needed) = talent?.GetLevelData(1) is { } first ? (talent.PartsOwned, first.PartsRequired) : (0, 0);
        var color = owned < needed ? commanderTalentPartsNotEnoughColor : commanderTalentPartsHaveEnoughColor;
        return string.Format(talentPartsNeededStringFormat, Utils.ColorToHex(color), owned, needed);
    }

    protected override void OnEnabled() => WhileEnabled(CommanderButtonNotification.Watch(CheckForNotifications));

    protected override Node Build()
    {
        Node.Size(Height - 12, Height);
        return Ui.Stack(
            selectedCommanderContainer = Ui.Box(Palette.Outline, 34)
                .With(Ui.Box(Palette.BrightGold, 30).Cover(3))
                .Cover(-12)
                .Hidden(),
            activeArea = Ui.Stack(
                    avatarBackgroundFrame = Ui.Image().Stretched(),
                    Ui.Stack(avatar = Ui.Image().Cropped()).Margin(11).Clip(14)
                )
                .Add<DisabledElementHelper>(),
            starsContainer = Ui.Row(-8).Anchor(Align.Bottom, 0, 2),
            levelContainer = Ui.Stack(levelLabel = Theme.Outlined().FontSize(28).OneLine().Margin(bottom: 6))
                .Background("button_round_blue")
                .BlocksInput(false)
                .Size(58)
                .Anchor(Align.TopLeft, -6, 6),
            lockedCommanderContainer = Theme
                .Pill(Theme.Icon("icon_lock", 34), partsCounterLabel = Theme.Strong().FontSize(28).OneLine())
                .Pad(12, 0)
                .MinHeight(46)
                .MaxWidth(170)
                .Anchor(Align.Bottom, 0, 4),
            _notificationBubbleRef = Theme.Badge()
        );
    }

    private void CheckForNotifications()
    {
        partsCounterLabel.Text = TalentPartsNeededForSummonFormated();
        _notificationBubbleRef.Count = notificationEnabled ? AttachedCommander?.NewsCount ?? 0 : 0;
    }
}
