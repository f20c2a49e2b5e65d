namespace tovo.Construction;

public sealed partial class BaseItemSelectionUIScript
{
    private void UpgradeAction() => BuildingScreens.OpenUpgrade(Building);

    private void InfoAction() => BuildingScreens.OpenInformation(Building.Type);

    private void DetailsAction() => BuildingScreens.OpenDetails(BaseItem.instanceId);

    private void DemolishAction() => GameManager.Instance.InstantDemolish(BaseItem.instanceId);

    private void BuildAction()
    {
        var type = Building.Type;
        if (Building.IsDecoration || Game.Instance.IsFreeBuild(Game.Instance.ConstructionTime(type, level: 1)))
            GuardBeginnerTeleports(Building.Level, () => GameManager.Instance.InstantBuild(type));
        else
            UIManager.Instance.UIWindowUpgradeBuilding.StartBuildingUI(BaseItem);
    }

    private void CancelAction()
    {
        CityManager.instance.LastBuiltRoad = null;
        CityManager.instance.RemoveItem(BaseItem);
    }

    private void SpeedupAction()
    {
        var timer = BaseItem.GetCurrentActiveTimer;
        if (timer is UpgradeBuildingTimer upgrade && Game.Instance.IsFreeBuild(upgrade.TimeLeft))
            GuardBeginnerTeleports(upgrade.Level, () => GameManager.Instance.UseFreeSpeedUp(upgrade));
        else
            BuildingScreens.OpenSpeedUps(timer);
    }

    /// <summary>Asks first when the level about to be finished costs the player the beginner's teleports.</summary>
    private void GuardBeginnerTeleports(int level, Action finish)
    {
        if (
            Building is Castle
            && level == GameManager.VeteranCastleLevel
            && Game.Instance.Items.AreBeginnerTeleportsAvailable()
        )
        {
            UIGeneralModalWithConfirmation.Ask(
                Localization.Get("BeginnerTeleportWarningTitle"),
                Localization.Get("BeginnerTeleportWarningDescription"),
                finish
            );
        }
        else
        {
            finish();
        }
    }
}
