using Zund.LocalServer.City;

namespace Zund.LocalServer.Quests;

/// <summary>
/// Works out the order of the recommended quests. Each castle level has a chapter: the buildings that it unlocks, its
/// feats, researches and producers, then the next castle. Whatever a quest needs is put before it, so each is possible
/// in its turn.
/// </summary>
internal sealed class MainLine
{
    private readonly List<CityQuest> _line = [];
    private readonly Town _atTheStart = new();
    private readonly Dictionary<BuildingType, BuildingLadder> _buildings;
    private readonly Dictionary<ResearchType, ResearchLadder> _researches;
    private readonly List<FeatLadder> _feats;

    private MainLine(IReadOnlyList<Ladder> ladders)
    {
        _buildings = ladders.OfType<BuildingLadder>().ToDictionary(ladder => ladder.Type);
        _researches = ladders.OfType<ResearchLadder>().ToDictionary(ladder => ladder.Type);
        _feats = [.. ladders.OfType<FeatLadder>()];
        CityPlans.Instance.Build(_atTheStart, Seed.New);
    }

    public static List<CityQuest> Through(IReadOnlyList<Ladder> ladders)
    {
        var line = new MainLine(ladders);
        for (var castleLevel = 1; castleLevel < BuildingTable.Instance.MaxLevel; castleLevel++)
            line.AddChapter(castleLevel);
        return line._line;
    }

    private void AddChapter(int castleLevel)
    {
        foreach (var ladder in _buildings.Values.Where(OpensNow))
            Reach(ladder.Type, 1);
        foreach (var feat in _feats.SelectMany(ladder => ladder.Rungs.Where(ladder.IsOnTheLine)))
        {
            if (feat.CastleLevel != castleLevel)
                continue;
            // Small barracks would take many batches.
            if (feat.Ladder.Category == Ladder.Train)
                Reach(BuildingType.Barracks, castleLevel);
            _line.Add(feat);
        }
        foreach (var type in CityQuestTable.Instance.LineResearches.Where(type => OpensNow(_researches[type])))
            Climb(_researches[type], 1);
        foreach (var (type, level) in CityQuestTable.Instance.LineBuildings.GetValueOrDefault(castleLevel) ?? [])
            Reach(type, level);
        KeepProductionUp(castleLevel);
        Reach(BuildingType.Castle, castleLevel + 1);

        bool OpensNow(Ladder ladder) => ladder.Rungs[0].CastleLevel == castleLevel;
    }

    // The castle itself asks for each of these only every thirteenth level, which would leave weeks of saving up.
    private void KeepProductionUp(int castleLevel)
    {
        var (from, lag) = CityQuestTable.Instance.LineProducers;
        if (castleLevel < from)
            return;
        foreach (var type in _buildings.Keys.Where(type => BuildingTable.Of(type).Produces != null))
            Reach(type, castleLevel - lag);
    }

    private void Reach(BuildingType type, int level) => Climb(_buildings[type], level, _atTheStart.LevelOf(type));

    private void Climb(Ladder ladder, int level, int from = 0)
    {
        foreach (var rung in ladder.Rungs.Take(level).Skip(from).Where(rung => !_line.Contains(rung)))
        {
            foreach (var (type, needed) in rung.Step!.Buildings)
                Reach(type, needed);
            foreach (var (type, needed) in rung.Step.Researches)
                Climb(_researches[type], needed);
            _line.Add(rung);
        }
    }
}
