namespace tovo.Construction;

/// <summary>What the upgrade screen's buttons do, for a building and for a research.</summary>
public static class UpgradeActions
{
    private static GameManager Manager => GameManager.Instance;

    /// <summary>Sets a builder or the university to work; a new building is first placed in the city.</summary>
    /// <param name="leave">Closes the page that asked for it.</param>
    public static void Start(UpgradePlan plan, Action? leave = null)
    {
        if (plan.IsNewBuilding && !plan.HasToWait)
        {
            if (PlaceNewBuilding(plan.Type, "NoSpaceForNewBuildings"))
                leave?.Invoke();
        }
        else if (plan.Queue.Timer != null)
            plan.Queue.OfferSpeedUp();
        else if (plan.Building is { } building)
            WarnBeginner(plan, () => Manager.CreateBuilding(plan.Type, building.X, building.Y, building.Tile, leave));
        else
            Manager.StartResearch(plan.Type, plan.Level, leave);
    }

    /// <summary>Orders the building whose place the player has just confirmed.</summary>
    public static void OrderPlaced(BaseItemScript item)
    {
        if (BusyQueue.Builders.Timer != null)
            BusyQueue.Builders.OfferSpeedUp();
        else
            Manager.CreateBuilding(item.building!.Type, item.GetPositionX(), item.GetPositionZ(), item.instanceId);
    }

    public static void FinishForGold(UpgradePlan plan, Action? leave = null)
    {
        GoldSpending.Spend(() => plan.Latest.GoldCost, Finish);

        void Finish()
        {
            if (plan.IsResearch)
                Manager.StartInstantResearch(plan.Type, plan.Level, plan.GoldCost, leave);
            else
                BuildAtOnce(plan, leave);
        }
    }

    public static void BuildAtOnce(UpgradePlan plan, Action? leave = null) =>
        WarnBeginner(plan, () => Manager.InstantBuild(plan.Type, plan.Building?.Tile, leave));

    /// <summary>Puts a planned building on a free spot of the city, for the player to move and confirm.</summary>
    public static bool PlaceNewBuilding(int type, string noRoomTerm)
    {
        UIWindow.ShowClean(null);
        if (CityManager.instance.AddItem(type, immediate: false, ownedItem: false, force: false) is not { } view)
        {
            UINotification.Instance.ShowFailure(noRoomTerm);
            return false;
        }
        CameraManager.instance.FocusItem(view.GetCenterPosition());
        return true;
    }

    /// <summary>Leaves the windows and screens, and leads the player to the building.</summary>
    public static void GuideOn(int buildingType, int level)
    {
        Manager.Invoke(() => UIWindow.ShowClean(null), 0.1);
        Manager.Invoke(
            () =>
            {
                Manager.ScreenManager.HideAll();
                Manager.StartRoutine(Server.UntilLogIn(GuideInCity(buildingType, level)));
            },
            0.2
        );
    }

    private static IEnumerator GuideInCity(int buildingType, int level)
    {
        if (!GameManager.inCityView)
            Manager.OpenCityView();
        while (!GameManager.inCityView)
            yield return null;
        Manager.GuideBuildingUpgrade(buildingType, level);
    }

    public static void OpenGetItemsWindow(Item item, uint required) =>
        Manager.uiScripts.uiShowItems.ShowSpecialItems(required, item);

    /// <summary>Points at the button when a quest has led the player to this building or research.</summary>
    public static void ShowQuestArrow(UpgradePlan plan, Button button, Action<Node> addArrow)
    {
        if (QuestHelper.Instance.QuestGuide is not { } guide)
            return;
        if (plan.Type != (plan.IsResearch ? (int?)QuestHelper.Instance.GuidedResearch : guide.BuildingType))
            return;
        addArrow(button);
        if (plan.IsResearch || guide.IsUpgrade(plan.Type))
            QuestHelper.Instance.QuestGuide = null;
    }

    /// <summary>Asks first when reaching that level costs the player the beginner's teleports.</summary>
    public static void WarnBeginner(int type, int level, Action build)
    {
        if (
            (type, level) is (BuildingsTypes.CASTLE, GameManager.VeteranCastleLevel)
            && Game.Instance.Items.AreBeginnerTeleportsAvailable()
        )
            UIGeneralModalWithConfirmation.AskTerms(
                "BeginnerTeleportWarningTitle",
                "BeginnerTeleportWarningDescription",
                build
            );
        else
            build();
    }

    private static void WarnBeginner(UpgradePlan plan, Action build) => WarnBeginner(plan.Type, plan.Level, build);
}
