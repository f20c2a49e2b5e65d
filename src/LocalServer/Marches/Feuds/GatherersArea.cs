namespace Zund.LocalServer.Marches;

/// <summary>Sends lords to the fields that a human looks at, or else to those round his castle.</summary>
public sealed class GatherersArea : Area
{
    private static FeudTable Table => FeudTable.Instance;

    public override void Register(Registry on) =>
        on.LordDeed("gather", every: TimeSpan.FromSeconds(25), Lords.Countrymen, SendToWatchedField);

    /// <summary>With as many troops as fill their packs in a few minutes.</summary>
    internal static void Gather(Player lord, Site field)
    {
        var load =
            MarchTable.Instance.GatherRate.Exact(field.Level)
            * Table.GatherSeconds
            * (0.5 + lord.World.Random.NextDouble());
        lord.SendMarch(MarchType.Gather, field.Tile, lord.Detach(load: load));
    }

    private static void SendToWatchedField(Player drawn, Player human)
    {
        var world = human.World;
        if (
            world.AllMarches().Count(march => march.Type == MarchType.Gather && world.IsLord(march.OwnerId))
            >= Table.MostGatherers
        )
            return;
        if (FreeFieldsInSight(human) is not { Count: > 0 } fields)
            return;

        // Most lords live too far from any one field, so a neighbour of it goes instead.
        var field = fields[world.Random.Next(fields.Count)];
        if ((IsNear(world.Summary(drawn.Id)) ? drawn : world.DrawLord(IsNear)) is { } lord)
            Gather(lord, field);

        bool IsNear(PlayerSummary lord) => lord.Castle.DistanceTo(field.Tile) <= Table.GatherReach;
    }

    private static List<Site> FreeFieldsInSight(Player human)
    {
        var (world, castle) = (human.World, human.Profile.Castle);
        var watched = world.Followed(human.Id, Topic.Cells);
        var sites =
            watched.Count > 0
                ? watched.Select(Cell.FromId).SelectMany(world.Land.In)
                : world.Land.Near(castle, Table.GatherReach);
        var taken = world.AllMarches().Select(march => march.Target).ToHashSet();
        return
        [
            .. sites.Where(site =>
                site is { Kind: SiteKind.Field, Type: not Site.GoldField }
                && !taken.Contains(site.Tile)
                && site.Tile.DistanceTo(castle) > Table.SparedRadius
            ),
        ];
    }
}
