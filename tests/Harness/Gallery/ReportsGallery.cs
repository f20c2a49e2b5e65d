using Zund.LocalServer;

namespace Zund.Harness;

internal static class ReportsGallery
{
    private static readonly Vector2 Middle = new(540, 900);

    [Gallery(Saves.NewPlayer)]
    public static void Empty(Play game) => game.OpenReports();

    [Gallery(Saves.Maxed)]
    public static void Offence(Play game)
    {
        var castle = game.CastleOf("Aldric");
        game.Order(March.Type.Attack, castle, 1).AwaitMarches();
        game.Order(March.Type.Scout, castle, 0).AwaitMarches();
        game.Overrun("Aldric");
        game.OpenReports().Picture("List").OpenReport(0).Picture("Victory").Escape().Wait(1);
        game.OpenReport(1)
            .Picture("Scout")
            .Wheel(Middle, -12)
            .Wait(1)
            .Picture("Findings")
            .Escape()
            .Wait(1)
            .OpenReport(2)
            .Picture("Routed");
    }

    [Gallery(Saves.Midgame)]
    public static void Defence(Play game)
    {
        game.Order(March.Type.Gather, game.Nearest(SiteKind.Field)).AwaitMarches();
        game.Order(March.Type.Scout, game.CastleOf("Aldric"), 0).AwaitMarches();
        game.Lord("Aldric").Scouts();
        game.Wait(TimeSpan.FromMinutes(10)).Lord("Aldric").Attacks();
        game.Wait(TimeSpan.FromMinutes(20)).DismissLevelUps().OpenReports();
        foreach (var (row, name) in "Battle Scouted Scout Gather".Split().Index())
            game.OpenReport(row).Picture(name).Escape().Wait(1);
        game.Tap("Tick").Wait(1).Picture("List");
    }

    [Gallery(Saves.Midgame)]
    public static void Hunts(Play game) => Show(game, SampleReports.Hunts);

    [Gallery(Saves.Midgame)]
    public static void Prizes(Play game) => Show(game, SampleReports.Prizes);

    [Gallery(Saves.Midgame)]
    public static void Notices(Play game) => Show(game, SampleReports.Notices);

    [Gallery(Saves.Midgame)]
    public static void Arena(Play game)
    {
        Show(game, SampleReports.Arena);
        game.OpenReport().Wheel(Middle, -40).Wait(1).Picture("Bonuses");
    }

    private static void Show(Play game, (string Picture, string Type, object Details)[] samples)
    {
        GameManager.shouldShowRateMyApp = false;
        foreach (var (_, type, details) in samples)
            game.FileReport(type, details);
        game.OpenReports().Picture("List");
        foreach (var (row, sample) in samples.Reverse().Index())
            game.OpenReport(row).Picture(sample.Picture).Escape().Wait(1);
    }
}
