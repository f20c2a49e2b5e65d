/*
 * Leads the player to the place where a city quest is done. IGuideQuest chooses by the
 * requirement's type: build, upgrade, research and train wait for the city view and then lead to a
 * building or the build menu, while the rest go through GuideElsewhere. The routines share
 * _currentQuest and compare it with their own quest after waiting, so guidance that has been
 * replaced or stopped ends without pointing anywhere.
 */
namespace tovo.Quests;

// The way to each kind of city quest.
public sealed partial class QuestHelper
{
    private const int RegistrationQuest = 910;
    private const int FirstHuntQuest = 1222;

    /// <summary>
    /// Suggested together for a gather quest that names no single kind.
    /// </summary>
    private static readonly MapResourceType[] _fields =
    [
        MapResourceType.Food,
        MapResourceType.Wood,
        MapResourceType.Stone,
        MapResourceType.Iron,
        MapResourceType.Silver,
    ];

    private CityQuest? _currentQuest;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Gives 0 while no quest is being guided.
    /// </summary>
    public int GetBuildingType() => _currentQuest?.Requirements.BuildingType ?? 0;

    public int GetLevel() => _currentQuest?.Requirements.Level ?? 0;

    public ResearchTypes.Type GetResearchType() => _currentQuest?.Requirements.ResearchType ?? 0;

    /// <summary>
    /// An earlier routine is not stopped here; it gives up by itself once it sees another quest in
    /// _currentQuest.
    /// </summary>
    public void GuideQuest(CityQuest quest) => StartRoutine(IGuideQuest(quest));

    /// <summary>Another player's quests lead elsewhere.</summary>
    public void StopGuiding()
    {
        (_currentQuest, QuestGuide) = (null, null);
        UIManager.Instance.Guide(MapGuideGraph.Idle);
        UIManager.Instance.WithdrawGuideArrows();
    }

    /// <summary>Waits for the city, pointing at the way there.</summary>
    public IEnumerator CheckIfArrowNeededForSwitchView()
    {
        // The arrow is set once, but the wait lasts until the city shows, even if the quest
        // changes meanwhile. IGuideQuest checks for that afterwards.
        if (!GameManager.inCityView)
            PointAtViewSwitch();
        while (!GameManager.inCityView)
            yield return null;
    }

    internal static void GuideMiscellaneous(CityQuest quest)
    {
        if (quest.ID == RegistrationQuest)
            Manager.uiWindows.signInOverlay.OpenView(Manager.uiWindows.signInOverlay.newAccount);
        else
            Manager.LaunchJoinAllianceOrAllianceWindow();
    }

    private IEnumerator IGuideQuest(CityQuest quest)
    {
        _currentQuest = quest;
        // A fresh guide drops what the last quest had set and stays at None until one of the paths
        // fills it in.
        QuestGuide = new();
        UIWindow.ShowClean(null);
        Action? inTheCity = quest.Requirements.Type switch
        {
            "build" => GuideBuild,
            "upgrade" => GuideUpgrade,
            "research" => GuideResearch,
            "train" => GuideTraining,
            _ => null,
        };
        // Null stands for a type that is not handled in the city, so there is no reason to wait
        // for the city view.
        if (inTheCity == null)
        {
            GuideElsewhere(quest);
            yield break;
        }
        if (!GameManager.inCityView)
            yield return CheckIfArrowNeededForSwitchView();
        // Another quest or StopGuiding may have come during the wait, and the city paths read
        // _currentQuest rather than this argument.
        if (_currentQuest == quest)
            inTheCity();
    }

    private static void GuideElsewhere(CityQuest quest)
    {
        // A type without a case gets no guidance.
        switch (quest.Requirements.Type)
        {
            case "miscellaneous":
                GuideMiscellaneous(quest);
                break;
            // Has to stand before the general "destroy" case, which would take this quest too.
            case "destroy" when quest.ID == FirstHuntQuest:
                UIManager.Instance.Guide(MapGuideGraph.SearchMonsters);
                break;
            case "explore":
                UIManager.Instance.Guide(MapGuideGraph.ExploreFog);
                break;
            case "destroy" or "gather":
                Instance.StartRoutine(Instance.LeadToMapSearch(quest));
                break;
        }
    }

    private static void PointAtViewSwitch() =>
        UIManager.Instance.AddGuideArrow(UIManager.Instance.GameFooter.SwitchViewButton);

    private IEnumerator LeadToMapSearch(CityQuest quest)
    {
        var search = WindowGameOverlay.Instance.SearchButton.Node;
        if (GameManager.inCityView)
            PointAtViewSwitch();
        // The button becoming visible is the sign to go on. The quest is checked in the loop as
        // well, so a replaced one does not wait for ever.
        while (_currentQuest == quest && !search.ActiveInHierarchy)
            yield return null;
        // The loop can end for either reason, and only a visible button for the same quest may go
        // on.
        if (_currentQuest != quest)
            yield break;
        WindowGameOverlay.Instance.SearchPopup.Suggest(quest.Requirements.Level, KindsSoughtFor(quest));
        UIManager.Instance.AddGuideArrow(search);
    }

    /// <summary>
    /// A What that names a kind, in upper or lower case, gives that one alone: "wood" gives Wood.
    /// Otherwise a gather quest gets the five fields, and any other type gets monsters.
    /// </summary>
    private static MapResourceType[] KindsSoughtFor(CityQuest quest) =>
        Enum.TryParse<MapResourceType>(quest.Requirements.What, ignoreCase: true, out var kind) ? [kind]
        : quest.Requirements.Type == "gather" ? _fields
        : [MapResourceType.Monster];

    private void GuideBuild()
    {
        // Work under way on this type leads to speeding it up instead of building. If no building
        // is found on its tile, nothing is pointed at.
        if (Game.Instance.IsBuildingType(GetBuildingType()) is not { } work)
            LeadToBuildMenu(GetBuildingType());
        else if (FindBuilding(work.TileId) != null)
            NewGuide().Set(QuestGuideType.SpeedUp, GetBuildingType());
    }

    private void GuideUpgrade()
    {
        var type = GetBuildingType();
        // Work under way comes first. Without it, level 2 or more calls for upgrading a building
        // that stands, while a lower level is reached by building: level 3 seeks an upgrade, level
        // 1 opens the way to the build menu.
        if (Game.Instance.IsBuildingType(type) is { } work)
            Select(FindBuilding(work.TileId), guide => guide.Set(QuestGuideType.SpeedUp, type));
        else if (GetLevel() >= 2)
            Select(FindBuilding(lookForUpgrade: true, -1, -1), guide => guide.Set(QuestGuideType.Upgrade, type));
        else
            LeadToBuildMenu(type);
    }

    private void GuideResearch()
    {
        // Without a university there is nowhere to research, so the player is led to build one
        // first.
        if (FindBuilding(lookForUpgrade: false, BuildingsTypes.UNIVERSITY, -1) is { } university)
            Select(university, guide => guide.Set(QuestGuideType.Research, GetResearchType()));
        else
            LeadToBuildMenu(BuildingsTypes.UNIVERSITY);
    }

    private void GuideTraining()
    {
        if (FindBuilding(lookForUpgrade: false, BuildingsTypes.BARRACKS, -1) is not { } barracks)
        {
            LeadToBuildMenu(BuildingsTypes.BARRACKS);
            return;
        }
        Select(barracks, guide => guide.Set(QuestGuideType.Train, BuildingsTypes.BARRACKS));
        // The guide says only that troops are to be trained. Which ones, the window has to be
        // told: What is the category and the level is the tier.
        var training = UIManager.Instance.UITrainingWindow;
        training.HasGuidance = true;
        // Not null here, since IGuideQuest runs this only while _currentQuest is its own quest.
        training.SelectedTroopCategoryString = _currentQuest!.Requirements.What;
        training.SelectedTroopTier = GetLevel();
    }

    /// <summary>
    /// Where the building paths end when the building they need is missing. The guide is set before
    /// HandleGuideBuilding is called for the same type.
    /// </summary>
    private void LeadToBuildMenu(int type)
    {
        // What is being placed already would leave the arrow behind.
        CityManager.instance.ClearTempBuilding();
        NewGuide().Set(QuestGuideType.Build, type);
        HandleGuideBuilding(type);
    }
}
