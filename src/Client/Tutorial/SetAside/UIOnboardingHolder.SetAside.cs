/*
 * Keeps one guide for each of five quest types and remembers the one set last. A guide is built
 * with its graph on first use and then kept, so reading Guides builds those still missing. The
 * SetQuestGuide overloads differ in what they pass on: a building, a troop type with its tier, or
 * a research.
 */
using static tovo.Quests.UIQuestGuide;

namespace tovo.Tutorial;

// The five quest guides of the older windows.
public sealed partial class UIOnboardingHolder
{
    public UIQuestGuide? currentGuide { get; private set; }
    public UIQuestGuide buildGuide => field ??= Guide(GuideType.Build);
    public UIQuestGuide upgradeGuide => field ??= Guide(GuideType.Upgrade);
    public UIQuestGuide trainGuide => field ??= Guide(GuideType.Train);
    public UIQuestGuide researchGuide => field ??= Guide(GuideType.Research);
    public UIQuestGuide speedUpGuide => field ??= Guide(GuideType.SpeedUp);

    /// <summary>Of several that show, the last one counts.</summary>
    public UIQuestGuide[] Guides => [buildGuide, upgradeGuide, researchGuide, trainGuide, speedUpGuide];

    public void SetQuestGuide(GuideType guideType, Node tile, int buildingId)
    {
        // The first arm is tested before the type, so in the kingdom view no guide is chosen. Null
        // leaves currentGuide as it was.
        var guide = guideType switch
        {
            _ when GameManager.activeView == GameManager.Instance.uiWindows.kingdomView => null,
            GuideType.SpeedUp => speedUpGuide,
            GuideType.Upgrade => upgradeGuide,
            GuideType.Build => buildGuide,
            _ => null,
        };
        if (guide != null)
            (currentGuide = guide).Set(tile, buildingId);
    }

    public void SetQuestGuide(GuideType guideType, Node tile, string type, int tier) =>
        (currentGuide = trainGuide).Set(tile, type, tier);

    public void SetQuestGuide(GuideType guideType, Node tile, ResearchTypes.Type researchId) =>
        (currentGuide = researchGuide).Set(tile, researchId);

    /// <summary>
    /// The graph is written while the node is still hidden and outside the holder, so the guide
    /// joins the tree with its states in place.
    /// </summary>
    private UIQuestGuide Guide(GuideType kind)
    {
        var guide = new Node($"{kind} Guide").Hidden().Add(new UIQuestGuide { guideType = kind });
        new QuestGuideGraph(guide).Write();
        return guide.In(Node);
    }
}
