/*
 * Reduces what a building has going on to a single status and acts on it when the player selects
 * the building. WatchState subscribes to the sources that matter for its kind. Those handlers and
 * the timer code lead to CheckAndUpdateItemStatus, which lets StatusOf choose and stores the
 * result in BuildingStateProperty, where RunStatusAction later finds it. News that need not alter
 * the status goes straight to the UI, and upgrades are polled separately. Unbind empties
 * _subscriptions, so WatchState has to run again on each Bind.
 */
using Status = tovo.City.Common.BuildingState;

namespace tovo.City;

// What a building has to tell the player.
public sealed partial class BaseItemScript
{
    private const float UpgradeCheckSeconds = 5;

    /// <summary>
    /// Kept out of _subscriptions because it is replaced along with the timer on show; ClearTimers
    /// ends it.
    /// </summary>
    private IDisposable? _helpWatch;

    public ReactiveProperty<Status> BuildingStateProperty { get; } = new();

    public Status BuildingState
    {
        get => BuildingStateProperty.Value;
        set => BuildingStateProperty.Value = value;
    }

    /// <summary>
    /// A building at the top level fails before the requirements are asked for a level beyond it.
    /// At level 4 they are asked for 5.
    /// </summary>
    public bool IsUpgradeAvailable =>
        ownedItem
        && building is { } model
        && model.Level < Game.constructionMaxLevel
        && itemData.configuration.isUpgradable
        && !IsUnderConstruction
        && Game.Instance.GetFreeBuilder() != 0
        && Game.Instance.areConstructionRequirementsMet(model.Type, model.Level + 1);

    public bool CanCollect => BuildingState is Status.COLLECT_READY or Status.COLLECT_AVAILABLE;

    /// <summary>
    /// Nothing here subscribes to free builders or requirements, so the answer is asked for again
    /// every 5 seconds, the first time after 5.
    /// </summary>
    public void StartCheckForUpgrade() => Repeat(CheckIfUpgradeAvailable, UpgradeCheckSeconds, UpgradeCheckSeconds);

    public void CheckIfUpgradeAvailable()
    {
        // During the tutorial the upgrade sign stays as it is, neither shown nor hidden.
        if (!UIManager.Instance.IsTutorialActive)
            UI.ShowUpgradeUi(IsUpgradeAvailable);
    }

    public void CheckAndUpdateItemStatus()
    {
        if (building == null)
            return;
        var status = StatusOf(building);
        if (
            status == Status.COLLECT_READY
            && building is University or Barracks or Hospital
            && GetFirstFinishedTimer != null
        )
            UI.ShowSelectionUi(false);
        BuildingState = status;
    }

    public void UpdateBuildingStatus() => CheckAndUpdateItemStatus();

    /// <summary>Follows whether help can be asked for the timer on show: not twice, and not without an alliance.</summary>
    public void checkHelpRequestState(QueueTimer _timer)
    {
        _helpWatch?.Dispose();
        _helpWatch = Observable
            .EveryValueChanged(_timer, timer => timer.CanAskForHelp)
            .SubscribeGuarded(_ => CheckAndUpdateItemStatus());
    }

    private Status StatusOf(Building model)
    {
        var game = Game.Instance;
        var produce = model.IsResourceType
            ? game.getResource(model.ResourceType).ResourceCollectStatusProperty.Value
            : Common.ResourceCollectStatus.NONE;
        // The first match wins, so the order is the priority. A hospital with injured troops and a
        // running timer shows the timer or its help request; an embassy with help requests shows
        // those even during its own upgrade.
        return model switch
        {
            _ when produce == Common.ResourceCollectStatus.COLLECT_AVAILABLE => Status.COLLECT_AVAILABLE,
            _ when produce == Common.ResourceCollectStatus.COLLECT_READY => Status.COLLECT_READY,
            _ when GetFirstFinishedTimer != null => Status.COLLECT_READY,
            Embassy when game.HelpRequestsCountProperty.Value >= 1 => Status.HELP_ALL,
            _ when _currentActiveTimer is { CanAskForHelp: true } => Status.REQUEST_HELP,
            _ when _currentActiveTimer != null => Status.TIMER_RUNNING,
            Hospital when ConvertJson.HasChildNodes(game.UserInjuredTroops) => Status.INJURED_TROOPS,
            _ => Status.IDLE,
        };
    }

    /// <summary>True when the status had something to do.</summary>
    private bool RunStatusAction()
    {
        if (!ownedItem)
            return false;
        switch (BuildingState)
        {
            case var _ when CanCollect:
                // As a tap on the bubble does.
                SoundManager.Instance.PlayRewardSound();
                CollectAction();
                return true;
            case Status.HELP_ALL:
                UI.statusUiInstance.HelpAllAction();
                return true;
            case Status.REQUEST_HELP:
                UI.statusUiInstance.RequestHelpAction();
                return true;
            case Status.NOTIFY when building is Tavern:
                UI.statusUiInstance.TavernChestCollectAction();
                return true;
            // False lets SetSelected go on to open the building's options, as for TIMER_RUNNING or
            // IDLE.
            default:
                return false;
        }
    }

    private void WatchState(Building model)
    {
        var game = Game.Instance;
        switch (model)
        {
            case Watchtower:
                Watch(GameManager.Instance.PlayerIncomingMarches.ObserveCountChanged(), _ => ShowNews());
                break;
            case HallOfWar:
                Watch(game.Rallies.ObserveCountChanged(), _ => ShowNews());
                Watch(game.DefensiveRallies.ObserveCountChanged(), _ => ShowNews());
                break;
            case Embassy:
                // Every push replaces the record, so its own observable would fall silent.
                Watch(
                    Observable.EveryValueChanged(
                        game,
                        state => state.EmbassyDetails is { AreReinforcementsPresent: true }
                    ),
                    _ => ShowNews()
                );
                Watch(game.HelpRequestsCountProperty, _ => CheckAndUpdateItemStatus());
                break;
            case Hospital:
                // Injured troops show without a timer, so the status is worked out once here
                // rather than waiting for one.
                CheckAndUpdateItemStatus();
                break;
            case BuildersHut:
                // Goes straight to the UI: the hut's status may be unchanged, and setting a
                // ReactiveProperty to an equal value notifies nobody.
                Watch(game.BuildingTimers.ObserveReplace(), _ => UI.OnBuildingStateChange(BuildingState));
                break;
            case Castle when game.HasUser:
                Watch(game.User.CountryCodeProperty, ShowFlag);
                break;
            case { IsResourceType: true }:
                Watch(
                    game.getResource(model.ResourceType).ResourceCollectStatusProperty,
                    _ => CheckAndUpdateItemStatus()
                );
                break;
        }
    }

    /// <summary>
    /// Unbind clears this collection, which disposes the subscriptions but leaves it ready for the
    /// next Bind. A subscription kept elsewhere could go on firing for a view back in the pool.
    /// </summary>
    private void Watch<T>(Observable<T> source, Action<T> handler) =>
        _subscriptions.Add(source.SubscribeGuarded(handler));

    /// <summary>Marches, rallies or reinforcements have changed, which an idle building's bubble tells.</summary>
    private void ShowNews()
    {
        // The building is set here, because the handler is subscribed only in WatchState, for a
        // model already bound.
        if (!Game.Instance.HasTimerForBuilding(building!.Type))
            UI.OnBuildingStateChange(BuildingState);
    }
}
