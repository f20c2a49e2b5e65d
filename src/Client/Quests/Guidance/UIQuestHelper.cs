/*
 * Works out which kind of guide a quest step needs and reads its target from the current quest.
 * The getters fall back to 0 or an empty text while quest is null, so they can be called before
 * one is set, and KindOf builds on two of them.
 */
using static tovo.Quests.UIQuestGuide;

namespace tovo.Quests;

/// <summary>The guidance of the older, tiled city. <see cref="QuestHelper"/> has taken its place.</summary>
public sealed partial class UIQuestHelper : Component
{
    private const float HighlightTime = 0.2f;

    private bool canAnimateTile = true;
    private CityQuest? quest;
    private Node? currentHighlight;

    /// <summary>Where the guides point. Without one, none is shown.</summary>
    public Node? tile { get; set; }

    private static GameManager Manager => GameManager.Instance;

    public int GetBuildingType() => quest?.Requirements.BuildingType ?? 0;

    public int GetLevel() => quest?.Requirements.Level ?? 0;

    public ResearchTypes.Type GetResearchType() => quest?.Requirements.ResearchType ?? 0;

    public string GetTrainTroopType() => quest?.Requirements.What ?? "";

    public void HideCurrentHighlight()
    {
        if (currentHighlight.IsAlive())
            currentHighlight.SetActive(false);
    }

    /// <summary>
    /// The guarded case comes first: an upgrade to level 3 gives Upgrade, while one to level 1
    /// falls through to the build case, which gives SpeedUp if a timer runs for that building type
    /// and Build if not.
    /// </summary>
    private GuideType KindOf(string requirement) =>
        requirement switch
        {
            "upgrade" when GetLevel() >= 2 => GuideType.Upgrade,
            "build" or "upgrade" => Game.Instance.HasTimerForBuilding(GetBuildingType())
                ? GuideType.SpeedUp
                : GuideType.Build,
            "research" => GuideType.Research,
            "train" => GuideType.Train,
            _ => GuideType.None,
        };
}
