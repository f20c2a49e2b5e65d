/*
 * Decides which widgets float over one building and when. SetData stores the item and subscribes
 * to its state and its building; each change runs OnBuildingStateChange, which settles the status
 * bubble and the sign, while the other pieces are switched by calls from outside. The Show methods
 * build a piece when it is first wanted and keep it in a field, so hiding one that was never built
 * does nothing. IsSelectionShown is shared: an open ring suppresses the bubble and keeps this
 * building's own countdown in view. SetData must come first, since ring and bubble read _baseItem;
 * after HideAll it must be called again to resume the watch.
 */
using Status = tovo.City.Common.BuildingState;

namespace tovo.City;

/// <summary>Switches what floats over one building. Each piece is built when it is first shown.</summary>
public sealed class UIScript : Component
{
    private const int ArrowOrder = 1;
    internal const int BubbleOrder = 2;
    private const int ProgressOrder = 3;

    /// <summary>A label would be lost under the timer of the building behind it.</summary>
    internal const int LabelOrder = 4;
    private const int AmountOrder = 5;

    /// <summary>In footprints.</summary>
    private const float RoofHeight = 1;

    /// <summary>
    /// Assigning a new subscription disposes the one before it, so SetData can be repeated without
    /// two buildings driving the same widgets.
    /// </summary>
    private readonly SerialDisposable _watch = new();
    private BaseItemScript _baseItem = null!;
    private BaseItemProgressUIScript? _progressUiInstance;
    private BaseItemCollectNotificationUIScript? _collectNotificationUiInstance;
    private Node? _upgradeAvailableUiInstance;

    /// <summary>What only one kind of building has: the tavern's knight, the black market's lock.</summary>
    private Node? _sign;
    private BaseItemSelectionUIScript? _selectionUiInstance;
    private BaseItemStatusUIScript? _statusUiInstance;
    private ShowCollectRewardAmount? _showCollectRewardAmount;

    /// <summary>
    /// With 2 builders and timers of Index 1 and 3, only the first counts, and 1 &lt; 2 leaves a
    /// builder free.
    /// </summary>
    public static bool HasFreeBuilder => ExistingBuildTimers() < Game.Instance.NrOfBuilders;

    public bool _isProgressUiVisible => _progressUiInstance is { Node.Active: true };

    /// <summary>Where the countdown shows on the screen; empty without one.</summary>
    public Rect CountdownBox => _isProgressUiVisible ? _progressUiInstance!.Node.Widget.ScreenRect : default;

    /// <summary>
    /// Reading this builds the bubble, so code that only wants to hide it goes through the field
    /// instead. It is created hidden and receives its item before anything can show it.
    /// </summary>
    public BaseItemStatusUIScript statusUiInstance =>
        _statusUiInstance ??= OverRoof("Status", BubbleOrder)
            .Do(MakeMarker)
            .Hidden()
            .Add<BaseItemStatusUIScript>()
            .Do(bubble => bubble.SetData(_baseItem));

    /// <summary>Whether the action ring is open.</summary>
    public bool IsSelectionShown { get; private set; }

    /// <summary>Of the builders that the player has now: work left by one whose hire has ended holds nobody up.</summary>
    public static int ExistingBuildTimers() =>
        Game.Instance.RunningTimers.Count(timer => timer.Index <= Game.Instance.NrOfBuilders);

    public void SetData(BaseItemScript baseItem)
    {
        // Stored before subscribing, because the handler reads _baseItem and may run as soon as
        // the subscription is made.
        _baseItem = baseItem;
        // The building is watched too: a construction site has no bubble until its first level stands.
        _watch.Disposable = baseItem
            .BuildingStateProperty.CombineLatest(baseItem.BuildingProperty, (state, _) => state)
            .SubscribeGuarded(OnBuildingStateChange);
    }

    public void HideAll()
    {
        // The watch ends first, so that no state change brings a widget back during the clean-up.
        // The bubble and the sign are dealt with after ShowSelectionUi, because that call runs
        // OnBuildingStateChange, which can show or build them again.
        _watch.Disposable = null;
        ShowSelectionUi(false);
        ShowStatusUi(false, Status.NONE);
        ShowUpgradeUi(false);
        ShowCollectNotificationUi(false, "");
        ShowProgressUi(false, null);
        _sign?.DetachAndDestroy();
        // Cleared so that the next state change builds a fresh sign, which may be of another kind;
        // the ??= there would otherwise keep the destroyed node.
        _sign = null;
    }

    public void ShowSelectionUi(bool isTrue)
    {
        var changes = IsSelectionShown != isTrue;
        IsSelectionShown = isTrue;
        // Items of the editor have an options window in place of the ring. It is told only of real
        // changes, so a repeated call with the same value does not reach it.
        if (_baseItem.IsEditorItem)
        {
            if (changes)
                ItemOptionsWindowScript.Show(isTrue);
            return;
        }
        if (isTrue)
            _selectionUiInstance ??= new Node("Selection", Node)
                .Hidden()
                .Add<BaseItemSelectionUIScript>()
                .Do(ring => ring.SetBaseItem(_baseItem));
        _selectionUiInstance?.SetActive(isTrue);
        // The countdown of the selected building stays visible beside its own ring, while those of
        // other buildings hide when the ring covers them.
        _progressUiInstance?.Node.Require<FloatingCanvas>().GivesWayToRing = !isTrue;
        // The state itself has not changed, but the bubble depends on IsSelectionShown too, so it
        // is evaluated again: gone when the ring opens, back when it closes if there is still
        // news.
        OnBuildingStateChange(_baseItem.BuildingState);
    }

    /// <summary>Rebuilds the ring's buttons, if the ring is open.</summary>
    public void ShowItemOptions() => _selectionUiInstance?.ShowItemOptions();

    public void OpenWhatTheRingLacks() => _selectionUiInstance?.OpenWhatIsLacking();

    public void HideItemOptions() => _selectionUiInstance?.HideItemOptions();

    /// <summary>The footprint's grid: green on free ground, else red.</summary>
    public void ShowGrid(bool isTrue) => _selectionUiInstance?.ShowGrid(isTrue);

    public void OnBuildingStateChange(Status state)
    {
        if (_baseItem.building is not { } building)
            return;
        ShowStatusUi(HasNews(building, state) && !IsSelectionShown && building.Level != 0, state);
        // The sign depends on the kind of building, not on its state: it is built at the first
        // change that finds a building and stays until HideAll.
        if (building is Tavern)
            _sign ??= Float("Knight", ArrowOrder, 0.1f, 0.8f).With(Node.With<UIKnightBuilding>()).IgnoresInput();
        else if (building is BlackMarket)
            _sign ??= OverRoof("Black Market Sign", ArrowOrder).With(Node.With<UIBlackMarketBuilding>());
    }

    public void ShowStatusUi(bool isTrue, Status state)
    {
        if (isTrue)
            statusUiInstance.ShowStatus(state);
        _statusUiInstance?.SetActive(isTrue);
    }

    public void ShowProgressUi(bool isTrue, QueueTimer? timer)
    {
        if (isTrue)
            _progressUiInstance ??= Float("Progress", ProgressOrder, 0.2f, 0.2f).Add<BaseItemProgressUIScript>();
        // Repeated from ShowSelectionUi because the countdown may be built while the ring is
        // already open, after that method had nothing to set.
        _progressUiInstance?.Node.Require<FloatingCanvas>().GivesWayToRing = !IsSelectionShown;
        _progressUiInstance?.SetActive(isTrue);
        _progressUiInstance?.SetTimer(timer);
    }

    public void ShowUpgradeUi(bool isTrue)
    {
        if (isTrue)
            _upgradeAvailableUiInstance ??= Float("Upgrade Available", ArrowOrder, 0.55f, 0.1f)
                .Do(MakeMarker)
                .With(Theme.Icon("arrow_up", 38).Opacity(0.85f))
                .IgnoresInput();
        _upgradeAvailableUiInstance?.SetActive(isTrue);
    }

    public void ShowCollectNotificationUi(bool isTrue, string resourceType)
    {
        if (isTrue)
            _collectNotificationUiInstance ??= Float("Collect Notice", ProgressOrder, 1, 1)
                .Add<BaseItemCollectNotificationUIScript>();
        _collectNotificationUiInstance?.SetActive(isTrue);
        _collectNotificationUiInstance?.SetIcon(resourceType);
    }

    public void ShowCollectedAmount(int amount)
    {
        _showCollectRewardAmount ??= Node.With<ShowCollectRewardAmount>()
            .Scale(0.75f)
            .In(OverRoof("Amount", AmountOrder));
        _showCollectRewardAmount.ShowCollectedAmount(amount, 20, 300);
    }

    public void DoCollect() => statusUiInstance.DoCollect();

    protected override void OnDestroyed() => _watch.Dispose();

    /// <summary>For what floats over many buildings at once, and would hide the city from afar.</summary>
    private static void MakeMarker(Node canvas) =>
        canvas.Require<FloatingCanvas>().Do(marker => (marker.ZoomShare, marker.GivesWayToRing) = (0.7f, true));

    /// <summary>A canvas over a point of the footprint, whose corners are (0, 0) and (1, 1).</summary>
    private Node Float(string name, int order, float x, float z) =>
        FloatingCanvas.Create(name, order).Do(canvas => canvas.LocalPosition = new Vector3(x, 0, z)).In(Node);

    /// <summary>
    /// Float places the canvas on the ground at the middle of the footprint; adding the roof height
    /// gives (0.5, 1, 0.5).
    /// </summary>
    private Node OverRoof(string name, int order) =>
        Float(name, order, 0.5f, 0.5f).Do(canvas => canvas.LocalPosition += Vector3.UnitY * RoofHeight);

    /// <summary>
    /// States not named here count as news for every building. A running timer matters only on the
    /// builders' hut, and only while another builder is free.
    /// </summary>
    private bool HasNews(Building building, Status state) =>
        state switch
        {
            Status.NONE or Status.IDLE => HasNewsWhenIdle(building),
            Status.TIMER_RUNNING => building is BuildersHut && HasFreeBuilder,
            Status.NOTIFY => building is Tavern,
            _ => true,
        };

    /// <summary>
    /// Barracks and university call for attention when no timer runs on them; the watchtower,
    /// embassy and hall of war when marches, reinforcements or rallies exist. For the hall of war
    /// both rally counts are added before the comparison, so 0 and 1 is enough, given an alliance.
    /// </summary>
    private bool HasNewsWhenIdle(Building building)
    {
        var game = Game.Instance;
        return building switch
        {
            Barracks or University => _baseItem.GetCurrentActiveTimer == null,
            Watchtower => GameManager.Instance.PlayerIncomingMarches.Count > 0,
            Embassy => game.EmbassyDetails is { AreReinforcementsPresent: true },
            HallOfWar => game.HasUser && game.User.IsInAlliance && game.Rallies.Count + game.DefensiveRallies.Count > 0,
            Marketplace => true,
            BuildersHut => HasFreeBuilder,
            _ => false,
        };
    }
}
