namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Brings the city into view, where the guidance to buildings is.</summary>
    public IEnumerator EnterCity()
    {
        if (activeView == uiWindows.cityView)
            yield break;
        SwitchGameView();
        yield return Wait.Seconds(0.5f);
    }

    /// <summary>Leads from wherever the player is to the building of a type that he lacks.</summary>
    public void GuideFirstBuilding(int buildingType)
    {
        StartRoutine(Guide());

        IEnumerator Guide()
        {
            yield return EnterCity();
            GuideBuildingUpgrade(buildingType, maxLevel: 1);
        }
    }

    /// <summary>Leads to what brings a building type to a level: its running work, its upgrade or the build menu.</summary>
    public void GuideBuildingUpgrade(int buildingType, int maxLevel)
    {
        var helper = QuestHelper.Instance;
        if (Game.Instance.IsBuildingType(buildingType) is { } timer)
        {
            if (helper.FindBuilding(timer.TileId) is { } site)
                Select(site, QuestGuideType.SpeedUp);
        }
        else if (maxLevel > 1 && helper.FindBuilding(lookForUpgrade: true, buildingType, maxLevel) is { } view)
        {
            Select(view, QuestGuideType.Upgrade);
        }
        else
        {
            helper.NewGuide().Set(QuestGuideType.Build, buildingType);
            helper.HandleGuideBuilding(buildingType);
        }

        void Select(BaseItemScript view, QuestGuideType action) =>
            helper.Select(
                view,
                guide => guide.Set(action, buildingType),
                disableCollect: false,
                stopProcessIfCollect: maxLevel <= 1
            );
    }
}
