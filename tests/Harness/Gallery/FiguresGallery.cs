/*
 * Checks the marching figures, first as bare sprites laid out in rows and then on the map as
 * marches and battles. Sheets cuts frames straight out of the sprite sheets with Lay, under a
 * camera of its own, and needs no game. The map pictures push made-up marches and fight reports to
 * the client, so no server has to work out a real march. Reports refer to marches by id, so a
 * march has to be pushed before its fight is reported.
 */
using tovo.Map.Animations;
using tovo.Map.Art;

namespace Zund.Harness;

public static class FiguresGallery
{
    private const int Frames = AnimationsManager.MaxFrames;
    private const int Directions = AnimationsManager.Directions;

    /// <summary>
    /// Troops as JSON text, with counts under two levels of number keys. This one adds up to 26,000
    /// and Host to 96,000, to compare a middling army with a huge one.
    /// </summary>
    private const string Mixed = """{"2": {"1": 9000, "2": 6000}, "3": {"1": 4000, "3": 5000, "4": 2000}}""";
    private const string Host =
        """{"3": {"2": 20000, "3": 9000}, "4": {"1": 40000, "2": 9000, "3": 9000, "4": 9000}}""";

    /// <summary>Every figure walking in each direction, and the frames of its attack.</summary>
    [Gallery]
    public static void Sheets(Play game)
    {
        var camera = Stage.Root.AddChild(Node.With<Camera>());
        (camera.Orthographic, camera.OrthographicSize, camera.Background) = (true, 7.2f, Color.Hex(0x7FA84A));
        // Twelve lines spaced 1.15 apart run from 0 down to -12.65, so -6.4 is close to their
        // middle. A change to the page size or the spacing needs a new position here.
        camera.Node.LocalPosition = new Vector3(3.5f, -6.4f, -10);
        var scene = new Node("Figures", Stage.Root);
        // A sheet holds several kinds side by side, each as wide as Frames images. Its width in
        // images divided by Frames gives the number of kinds, so a sheet three times that wide
        // yields kinds 0, 1 and 2.
        var figures = (
            from name in Enum.GetValues<TroopTier>()
                .Select(TroopSheets.OfTier)
                .Concat([TroopSheets.FlagCarrier, TroopSheets.Scout, TroopSheets.Trader])
            let sheet = Sprites.Get(name)!
            from kind in Enumerable.Range(0, (int)(sheet.Size.X / AnimationsManager.ImageSize) / Frames)
            select (sheet, kind)
        ).ToList();
        foreach (var (page, shown) in figures.Chunk(12).Index())
        {
            // Rows are grouped by animation, with one row for each direction. Here the frame stays
            // at 1 and the row moves on, so each column faces another way.
            Lay(scene, shown, Directions, i => (1, (int)AnimType.WALK * Directions + i));
            game.Picture($"Walk{page + 1}");
            // The other way round: the row stays at the attack's first direction and the columns
            // step through its frames.
            Lay(scene, shown, Frames, i => (i, (int)AnimType.ATTACK * Directions));
            game.Picture($"Attack{page + 1}");
        }
    }

    [Gallery(Saves.Midgame)]
    public static void Marches(Play game)
    {
        var home = game.OpenMap().Home;
        game.LiftFog(Play.TileOf(home), 9);
        // The user id makes a march the player's own, and the offset is where it heads from home.
        MapMarch Own(ulong id, March.Type type, int x, int y, string troops) =>
            new(id, type, home, home + new Vector2(x, y), 20)
            {
                Troops = troops,
                UserId = game.PlayerId,
                Name = Game.Instance.User.Name,
            };
        var army = game.PushMarch(Own(1, March.Type.Attack, 3, 7, Mixed));
        game.PushMarch(Own(2, March.Type.Gather, -4, 2, """{"1": {"1": 500}}"""));
        game.PushMarch(Own(3, March.Type.Scout, 4, -2, "{}"));
        game.PushMarch(Own(4, March.Type.Trade, -3, 9, "{}"));
        // These two run towards home and carry no user id, so they stand for other people's
        // marches.
        game.PushMarch(new(5, March.Type.Rally, home + new Vector2(-5, -7), home, 20) { Troops = Host });
        game.PushMarch(new(6, March.Type.Reinforce, home + new Vector2(4, -6), home, 20) { Name = "Brenna" });
        game.Wait(8).Picture();
        game.LookAtTile(home, zoom: 114).Picture("Far");
        game.LookAtTile(home + new Vector2(2, 4), zoom: 85).TapMarch(army!).Wait(1).Picture("Selected");
    }

    [Gallery(Saves.Maxed)]
    public static void Battle(Play game)
    {
        var home = game.OpenMap().Home;
        MapMarch[] attackers =
        [
            new(1, March.Type.Attack, home + new Vector2(-4, 4), home, 3) { Troops = Mixed },
            new(2, March.Type.Rally, home + new Vector2(1, -7), home, 3) { Troops = Host, Name = "Aldric" },
        ];
        foreach (var march in attackers)
            game.PushMarch(march);
        game.LookAtTile(home, zoom: 62).Wait(3);
        // Both fights open with no losses, which gives the later reports something to change.
        foreach (var march in attackers)
            Report(march, 0, 5000);
        game.Wait(5);
        Report(attackers[0], 1250, 3200).Picture();
        game.LookAtTile(home, zoom: 85).Wait(1);
        // The only report that carries a result, which ends the first fight in defeat while the
        // second goes on.
        Report(attackers[0], 7750, 1200, "defeat").Wait(0.8).Picture("Defeat");

        // Losses are taken from 9000 for the attacker, and the castle loses half as many. With
        // 1250 lost the attacker keeps 7750 and the castle loses 625; with 7750 lost he keeps 1250
        // and the castle loses 3875.
        Play Report(MapMarch march, int lost, int garrison, string result = "") =>
            game.Push(
                "onRefreshFight",
                new
                {
                    id = march.Id,
                    attacker = march.Side(lost, 9000 - lost),
                    defender = game.CastleSide(home, lost / 2, garrison),
                    result,
                }
            );
    }

    /// <summary>
    /// Draws one line for each figure and count cells across, asking the function given which frame
    /// and row of the sheet belong in column i.
    /// </summary>
    private static void Lay(Node scene, (Sprite, int)[] figures, int count, Func<int, (int Frame, int Row)> cell)
    {
        // Clears the last page, as all pages share one scene.
        scene.DestroyChildren();
        foreach (var (line, (sheet, kind)) in figures.Index())
            for (var i = 0; i < count; i++)
            {
                // The share of the sheet that one image takes up, since Uv is measured in
                // fractions of the whole.
                var unit = new Vector2(AnimationsManager.ImageSize) / sheet.Size;
                // Skips the kinds to the left before adding the frame, so kind 1 at frame 2 starts
                // at column Frames + 2.
                var uv = new Rect((kind * Frames + cell(i).Frame) * unit.X, cell(i).Row * unit.Y, unit.X, unit.Y);
                // Lines go downwards, spaced by the height of a quad, so they meet without
                // overlapping; columns are 1 apart, slightly less than a quad's width.
                new Node("Figure", scene) { LocalPosition = new Vector3(i, -line * 1.15f, 0) }.Add(
                    new Quad
                    {
                        Sprite = sheet,
                        Uv = uv,
                        Size = new Vector2(1.15f),
                    }
                );
            }
    }
}
