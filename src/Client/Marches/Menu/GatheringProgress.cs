namespace tovo.Marches;

/// <summary>What an army is gathering, and how far it has come. In the arena a field yields one item after another.</summary>
public readonly record struct GatheringProgress(string Name, long Done, long Goal)
{
    public static GatheringProgress Of(PlayerGatheringCacheResource gathering, float gathered)
    {
        if (GameManager.gameType != GameType.BattleRoyale)
            return new(
                MapCacheResource.NameOf(gathering.MapResourceType),
                (long)Math.Min(gathered, gathering.TotalAmount),
                gathering.TotalAmount
            );

        var (current, rest) = (new GatheringProgress("", 0, 0), (long)gathered);
        foreach (
            var item in gathering.Items.Elements().Select(id => Game.Instance.Items.GetItem(id.AsInt())).OfType<Item>()
        )
        {
            if (rest < 0)
                break;
            current = new(item.GetTitle(), Math.Min(rest, item.Weight), item.Weight);
            rest -= item.Weight;
        }
        return current;
    }
}
