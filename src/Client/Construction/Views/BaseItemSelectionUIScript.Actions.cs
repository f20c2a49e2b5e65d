/*
 * Carries out the clicks on the ring's buttons, which OnAttached binds to these methods. Each one
 * reads the building from BaseItem at the moment of the click.
 */
namespace tovo.Construction;

public sealed partial class BaseItemSelectionUIScript
{
    private void UpgradeAction() => UIWindowUpgradeBuilding.Open(Building);

    private void InfoAction() => BuildingScreens.OpenInformation(Building.Type);

    private void DetailsAction() => BuildingScreens.OpenDetails(BaseItem.instanceId);

    private void DemolishAction() => GameManager.Instance.InstantDemolish(BaseItem.instanceId);

    private void BuildAction()
    {
        var type = Building.Type;
        // Decorations and buildings whose first level counts as a free build skip the upgrade
        // window and are built straight away.
        if (Building.IsDecoration || Game.Instance.IsFreeBuild(Game.Instance.ConstructionTime(type, level: 1)))
            GameManager.Instance.InstantBuild(type);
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
        // A timer that can finish free still passes WarnBeginner, since completing that level may
        // cost the beginner's teleports.
        if (timer is UpgradeBuildingTimer { CanFinishFree: true } upgrade)
            UpgradeActions.WarnBeginner(
                upgrade.TypeId,
                upgrade.Level,
                () => GameManager.Instance.UseFreeSpeedUp(upgrade)
            );
        else
            BuildingScreens.OpenSpeedUps(timer);
    }
}
