using static tovo.Heroes.TroopsAndCommandersCommonData;

namespace tovo.Marches;

/// <summary>A plate that says how a fight with a monster looks.</summary>
public sealed class FightRating : View
{
    /// <summary>Siege engines are made for walls.</summary>
    private const float SiegeShare = 0.7f;

    /// <summary>An attacker needs a little more than his foe.</summary>
    private const float HomeGround = 1.2f;

    private Image _plate = null!;
    private Label _words = null!;

    /// <summary>As such battles end without bonuses: what looks fair may be lost, and what looks easy is won.</summary>
    public static (string Term, Color Color) Of(
        IEnumerable<(uint Tier, uint Type, long Count)> army,
        IEnumerable<(uint Tier, uint Type, long Count)> horde
    ) => Of(WeightOf(army), HomeGround * WeightOf(horde));

    public static (string Term, Color Color) Of(float weight, float monsterWeight) =>
        weight <= 0.25f * monsterWeight ? ("MonsterFightDificultyImpossible", MonsterFightDificultyImpossible_TextColor)
        : weight <= 0.75f * monsterWeight ? ("MonsterFightDificultyHard", MonsterFightDificultyHard_TextColor)
        : weight <= 1.5f * monsterWeight ? ("MonsterFightDificultyMedium", MonsterFightDificultyMedium_TextColor)
        : ("MonsterFightDificultyEasy", MonsterFightDificultyEasy_TextColor);

    public void Show(IEnumerable<(uint Tier, uint Type, long Count)> army, MonsterCacheResource monster)
    {
        var horde = Game.Instance.Monsters.GetMonsterTroops(monster.Level)?.troops ?? [];
        (_words.Term, _plate.Color) = Of(army, horde.Select(troops => (troops.tier, troops.type, (long)troops.count)));
    }

    /// <summary>For the strongest march that could leave home now.</summary>
    public void Show(MonsterCacheResource monster)
    {
        var game = Game.Instance;
        var takesLord = !game.MultipleHeroesEnabled && TappedTile.LordIsHome;
        var room = (long)game.Bonuses.GetRealMarchSize(game.MarchSize, takesLord);
        List<(uint, uint, long)> march = [];
        foreach (var troops in game.UserTroopsData.troops.OrderByDescending(entry => entry.tier))
        {
            var count = Math.Clamp(troops.count, 0, room);
            march.Add((troops.tier, troops.type, count));
            room -= count;
        }
        Show(march, monster);
    }

    protected override Node Build() =>
        _plate = Ui.Box(Palette.Green, 26)
            .Size(400, 52)
            .With(_words = Theme.Outlined().FontSize(30).OneLine().Margin(16, 0));

    // Twice as many do four times the harm.
    private static float WeightOf(IEnumerable<(uint Tier, uint Type, long Count)> army)
    {
        var sum = army.Sum(troops =>
            (double)troops.Tier * troops.Tier * troops.Count * (troops.Type == TroopTypes.SIEGE ? SiegeShare : 1)
        );
        return (float)(sum * sum);
    }
}
