using tovo.Map.Animations;
using tovo.Map.Art;

namespace Zund.Harness;

public static class FiguresGallery
{
    private const int Frames = AnimationsManager.MaxFrames;
    private const int Directions = AnimationsManager.Directions;

    /// <summary>Every figure walking in each direction, and the frames of its attack.</summary>
    [Gallery]
    public static void Sheets(Play game)
    {
        var camera = Stage.Root.AddChild(Node.With<Camera>());
        (camera.Orthographic, camera.OrthographicSize, camera.Background) = (true, 7.2f, Color.Hex(0x7FA84A));
        camera.Node.LocalPosition = new Vector3(3.5f, -6.4f, -10);
        var scene = new Node("Figures", Stage.Root);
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
            Lay(scene, shown, Directions, i => (1, (int)AnimType.WALK * Directions + i));
            game.Picture($"Walk{page + 1}");
            Lay(scene, shown, Frames, i => (i, (int)AnimType.ATTACK * Directions));
            game.Picture($"Attack{page + 1}");
        }
    }

    private static void Lay(Node scene, (Sprite, int)[] figures, int count, Func<int, (int Frame, int Row)> cell)
    {
        scene.DestroyChildren();
        foreach (var (line, (sheet, kind)) in figures.Index())
            for (var i = 0; i < count; i++)
            {
                var unit = new Vector2(AnimationsManager.ImageSize) / sheet.Size;
                var uv = new Rect((kind * Frames + cell(i).Frame) * unit.X, cell(i).Row * unit.Y, unit.X, unit.Y);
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
