namespace tovo.Core;

public partial class Game
{
    public ArenaMatch ArenaMatch { get; set; } = new();

    /// <summary>How many players wait for a match.</summary>
    public int ArenaQueue { get; set; }
    public JsonNode? UserArenaTroops { get; set; }
    public JsonNode? BattleRoyaleSelectedTroops { get; set; }

    /// <summary>Gives the battle-royale lord the default skills, as far as its points go, and the default equipment.</summary>
    public void EquipDefaultArenaSkillsAndEquipments()
    {
        var arena = ArenaHelper.Instance;
        if (RaiseArenaSkills(arena.defaultSkillPoints) is { Count: > 0 } points)
            GameManager.Instance.AddHeroSkillPoints(points, GameType.BattleRoyale);
        WearInArena(arena.DefaultEquipmentItems.Select(item => (item.EquipmentId, item.SlotId)));
    }

    /// <summary>Raises the skills towards their targets in order, and returns the points added to each.</summary>
    internal JsonObject RaiseArenaSkills(IEnumerable<KeyValuePair<int, int>> targets)
    {
        var hero = HeroHandler.ArenaHero;
        var pointsLeft = hero.AvailableSkillPoints;
        var added = new JsonObject();
        foreach (var (skillId, target) in targets)
        {
            var level = hero.GetSkillCurrentLevel(skillId);
            var points = Math.Min(pointsLeft, target - level);
            if (points < 1)
                continue;
            added[$"{skillId}"] = $"{points}";
            hero.ModifySkillPoints(skillId, level + points, level);
            pointsLeft -= points;
        }
        return added;
    }
}
