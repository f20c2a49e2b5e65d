namespace tovo.Quests;

/// <summary>Leads the player to the place where a requirement can be met.</summary>
public sealed partial class QuestHelper : Component
{
    public static QuestHelper Instance { get; private set; } = null!;

    public ReactiveProperty<QuestGuide?> QuestGuideProperty { get; } = new();
    public QuestGuide? QuestGuide
    {
        get => QuestGuideProperty.Value;
        set => QuestGuideProperty.Value = value;
    }

    /// <summary>The research that the player is being led to, if any.</summary>
    public ResearchTypes.Type? GuidedResearch =>
        QuestGuide is { } guide && guide.IsResearch() ? guide.ResearchType : null;

    /// <summary>Brings the building on a tile into view.</summary>
    public BaseItemScript? FindBuilding(int tileId) => Focus(CityManager.instance?.GetBuildingWithTileId(tileId));

    /// <summary>Brings a building of a type into view: the first, or the one closest to reaching a level.</summary>
    /// <param name="buildingTypeExplicit">-1 for the guided quest's, as for the level.</param>
    public BaseItemScript? FindBuilding(bool lookForUpgrade, int buildingTypeExplicit, int maxLvl)
    {
        var buildingType = buildingTypeExplicit == -1 ? GetBuildingType() : buildingTypeExplicit;
        var views = CityManager.instance?.GetBuildingsOfType(buildingType) ?? [];
        if (!lookForUpgrade)
            return Focus(views.FirstOrDefault());

        var (choice, best, cap) = ((BaseItemScript?)null, 1, maxLvl == -1 ? GetLevel() : maxLvl);
        foreach (var view in views)
        {
            var level = view.building!.Level;
            if (level >= cap)
                (choice, cap) = (view, level);
            else if (level >= best)
                (choice, best) = (view, level);
        }
        return Focus(choice);
    }

    /// <summary>Points at the HUD's build button.</summary>
    public void HandleGuideBuilding(int? type)
    {
        if (type == null)
            return;
        UIWindow.ShowClean(null);
        UIManager.Instance.AddGuideArrow(WindowGameOverlay.Instance.BuildButton);
    }

    /// <summary>Selects a building, whose ring reads the guide as it opens.</summary>
    internal void Select(
        BaseItemScript? building,
        Action<QuestGuide> instruct,
        bool disableCollect = true,
        bool stopProcessIfCollect = true
    )
    {
        if (building == null)
            return;
        var city = CityManager.instance;
        city.selectedItem?.SetSelected(false, false, true);
        instruct(NewGuide());
        city.selectedItem = building;
        building.SetSelected(true, disableCollect, stopProcessIfCollect);
        building.UI.OpenWhatTheRingLacks();
    }

    internal QuestGuide NewGuide() => QuestGuide = new();

    protected override void OnAttached() => Instance = this;

    private static BaseItemScript? Focus(BaseItemScript? view)
    {
        if (view != null)
            CameraManager.instance.FocusItem(view.GetCenterPosition());
        return view;
    }
}
