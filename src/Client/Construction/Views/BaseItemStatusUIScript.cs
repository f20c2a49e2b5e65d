/*
 * Gives a building one bubble or label, with the action that a tap on it runs. ShowStatus chooses
 * by the building's state and leaves the remaining cases to ShowIdle, which chooses by building
 * type. SetData has to come first, because BaseItem is null until then and nearly everything here
 * reads it. Actions that open a screen pass through Enter, which selects the building beforehand.
 * ChooseReward fills the two reward fields that ShowStatus and DoCollect then read.
 */
using static tovo.City.BuildingsTypes;
using static tovo.City.Common;

namespace tovo.Construction;

/// <summary>The bubble over a building: the one thing that the building wants done.</summary>
public sealed partial class BaseItemStatusUIScript : View
{
    private string? _rewardCollectSprite;
    private QuestReward _rewardType;

    public BaseItemScript BaseItem { get; private set; } = null!;

    public void SetData(BaseItemScript view) => BaseItem = view;

    public void ShowStatus(BuildingState state)
    {
        // The building must be set by now, as its type is read for every state; ChooseReward, in
        // contrast, accepts a null building and turns to the timers.
        var type = BaseItem.building!.Type;
        switch (state)
        {
            case BuildingState.COLLECT_AVAILABLE:
                ChooseReward();
                ShowBubble("Collect", _rewardCollectSprite, BaseItem.CollectAction, CollectColor, canWait: true);
                break;
            case BuildingState.COLLECT_READY:
                ChooseReward();
                ShowBubble("Collect", _rewardCollectSprite, BaseItem.CollectAction, CollectReadyColor);
                break;
            case BuildingState.REQUEST_HELP:
                ShowBubble("Request Help", "help_icon", RequestHelpAction, DefaultColor);
                break;
            case BuildingState.HELP_ALL:
                ShowBubble("Help All", "icon_alliance", HelpAllAction, DefaultColor);
                break;
            case BuildingState.INJURED_TROOPS:
                ShowBubble("Wounded", "heal_icon", HealAction, AlarmColor);
                break;
            // Stands before the unguarded NOTIFY, which would otherwise take the tavern's case as
            // well.
            case BuildingState.NOTIFY when type == TAVERN:
                ShowBubble("Tavern Chest", "chest_closed", TavernChestCollectAction, CollectReadyColor);
                break;
            case BuildingState.NOTIFY:
                ShowBubble("Notify", "error_icon", Select, DefaultColor);
                break;
            // A running timer hides the bubble, except at a builders' hut while a builder is free:
            // there the guard fails, the default case runs, and ShowIdle offers "Build".
            case BuildingState.TIMER_RUNNING when type != BUILDERS_HUT || !UIScript.HasFreeBuilder:
                ShowNothing();
                break;
            default:
                ShowIdle(type);
                break;
        }
    }

    public void HelpAllAction() => GameManager.Instance.HelpAllies();

    public void RequestHelpAction()
    {
        // Without an active timer a tap does nothing. The confirmation is handed over as a
        // callback and not shown here.
        if (BaseItem.GetCurrentActiveTimer is { } timer)
            GameManager.Instance.RequestHelp(timer, () => Confirm("AllianceHelpRequestedText"));
    }

    public void TavernChestCollectAction() => Enter(BuildingScreens.OpenTavern);

    public void BuildersHutAction() => Enter(BuildingScreens.OpenBuildersHut);

    public void HealAction() => Enter(BuildingScreens.OpenHospital);

    public void TrainAction() => Enter(BuildingScreens.OpenTraining);

    public void ResearchAction() => Enter(() => BuildingScreens.OpenDetails(BaseItem.instanceId));

    public void WarStatusAction() => ResearchAction();

    public void ClearSelectionUI() => CityManager.instance.ClearTempBuilding();

    /// <summary>Sends what was collected flying to the HUD.</summary>
    public void DoCollect()
    {
        // Chosen afresh, so that the flight does not depend on what an earlier ShowStatus left in
        // the fields.
        ChooseReward();
        if (string.IsNullOrEmpty(_rewardCollectSprite))
            return;
        var origin = CameraManager.instance.MainCamera.WorldToViewport(Node.Position);
        UICollectRewardManager.Instance?.OnReward(_rewardType, origin, _rewardCollectSprite);
    }

    public void ToggleStatusInTutorial() => _canvasGroup.Interactable = !UIManager.Instance.IsTutorialActive;

    private static void Confirm(string term) =>
        UINotification.Instance.ShowReceived(Localization.Get(term), "help_icon");

    private void ShowIdle(int type)
    {
        switch (type)
        {
            case BARRACKS:
                ShowBubble("Sleeping", "status_sleeping", TrainAction, RestingColor, canWait: true);
                break;
            case UNIVERSITY:
                ShowLabel("Research", "research_icon", ResearchAction);
                break;
            // With a hostile march on its way this guard fails, and the watchtower falls through
            // to the shared alarm case below.
            case WATCHTOWER when !GameManager.Instance.PlayerIncomingMarches.Any(march => march.IsHostile):
                ShowBubble("War Status", "action_send", WarStatusAction, RestingColor);
                break;
            case EMBASSY:
                ShowBubble("War Status", "reinforce_icon", WarStatusAction, RestingColor);
                break;
            case HALL_OF_WAR when Game.Instance.DefensiveRallies.Count == 0:
                ShowBubble("War Status", "rally_icon", WarStatusAction, DefaultColor);
                break;
            // Reached only when a guard above has failed: a watchtower with a hostile march coming
            // in, or a hall of war with a defensive rally.
            case WATCHTOWER or HALL_OF_WAR:
                ShowBubble("War Status", "attack_icon", WarStatusAction, AlarmColor);
                break;
            case BUILDERS_HUT:
                ShowLabel("Build", "icon_hammer", BuildersHutAction);
                break;
            default:
                ShowNothing();
                break;
        }
    }

    /// <summary>
    /// A resource building takes its reward from its resource; any other takes it from the first
    /// finished timer, or else from the active one. With neither, both fields keep their former
    /// values.
    /// </summary>
    private void ChooseReward()
    {
        if (BaseItem.building is { IsResourceType: true } building)
        {
            var resource = Game.Instance.getResource(building.ResourceType);
            (_rewardCollectSprite, _rewardType) = (resource.GetSpriteName(), resource.GetRewardType());
        }
        else if ((BaseItem.GetFirstFinishedTimer ?? BaseItem.GetCurrentActiveTimer) is { } timer)
        {
            (_rewardCollectSprite, _rewardType) = (timer.GetCollectTexture(), timer.GetRewardType());
        }
    }

    private void Select() => CityManager.instance.OnItemTap(BaseItem);

    /// <summary>
    /// The selection is set before the screen opens, so a screen that reads selectedItem as it
    /// opens finds this building.
    /// </summary>
    private void Enter(Action openScreen)
    {
        ClearSelectionUI();
        CityManager.instance.selectedItem = BaseItem;
        openScreen();
    }
}
