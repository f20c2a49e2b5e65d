namespace Zund.LocalServer;

/// <summary>Which migrations a save has been through, and which areas its players have been set up by.</summary>
internal sealed class SaveHistory
{
    public SortedSet<string> Migrations { get; init; } = [];
    public SortedSet<string> Areas { get; init; } = [];

    /// <summary>Brings a save of any earlier version up to date, in the transaction that opens it.</summary>
    public static void CatchUp(World world)
    {
        var registry = world.Loop.Registry;
        var history =
            world.Find<SaveHistory>() ?? world.Set(world.HumanIds.Any() ? OfVersionOne() : OfNewSave(registry));
        if (!history.Migrations.IsSubsetOf(registry.Migrations.Keys))
            throw SaveException.Newer(world.Loop.Save.Location);

        foreach (var (name, migrate) in registry.Migrations)
        {
            if (history.Migrations.Add(name))
                migrate(world);
        }
        foreach (var area in registry.Areas)
        {
            if (history.Areas.Add(area.GetType().Name))
                world.Players.ToList().ForEach(area.Adopt);
        }
    }

    private static SaveHistory OfNewSave(Registry registry) => new() { Migrations = [.. registry.Migrations.Keys] };

    // That version kept no history. These are its areas that gave a new player something.
    private static SaveHistory OfVersionOne() =>
        new()
        {
            Areas =
            [
                "ArmyArea",
                "CityArea",
                "CommandersArea",
                "GearArea",
                "HeroArea",
                "ItemsArea",
                "MembershipArea",
                "PlayerArea",
                "ProductionArea",
                "ResearchArea",
                "VipArea",
            ],
        };
}
