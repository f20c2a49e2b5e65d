/*
 * Records the step that the player is led to, with its building type or research. QuestHelper sets
 * it, and the Is methods tell whether a given step is the one meant.
 */
namespace tovo.Quests;

public enum QuestGuideType
{
    None,
    Build,
    Upgrade,
    Research,
    Train,
    SpeedUp,
}

/// <summary>What the player is being led to do. The screen that shows the button for it points there.</summary>
public sealed class QuestGuide
{
    public int BuildingType { get; private set; }
    public QuestGuideType GuideType { get; private set; }
    /// <summary>
    /// Means something only while GuideType is Research, since the other Set leaves the old value
    /// standing.
    /// </summary>
    public ResearchTypes.Type ResearchType { get; private set; }

    public void Set(QuestGuideType type, int buildingType) => (GuideType, BuildingType) = (type, buildingType);

    /// <summary>
    /// Research belongs to the university, so the building type is filled in here.
    /// </summary>
    public void Set(QuestGuideType type, ResearchTypes.Type researchType)
    {
        Set(type, BuildingsTypes.UNIVERSITY);
        ResearchType = researchType;
    }

    /// <summary>
    /// Both parts must match, so guidance to one building type does not mark the upgrade of
    /// another.
    /// </summary>
    public bool IsUpgrade(int buildingType) => GuideType == QuestGuideType.Upgrade && BuildingType == buildingType;

    public bool IsSpeedup(int buildingType) => GuideType == QuestGuideType.SpeedUp && BuildingType == buildingType;

    public bool IsResearch() => GuideType == QuestGuideType.Research;

    public bool IsTrain() => GuideType == QuestGuideType.Train;
}
