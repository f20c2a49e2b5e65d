/*
 * Compares the city's pictures with the sizes and names that the game's data gives for them.
 * Painted draws a sprite into a small bitmap and returns the part that is covered, which the tests
 * hold against a building's footprint or a menu box. The remaining tests look only at names: which
 * texture a skin, a stage or a facing leads to, and what is used when one is missing.
 */
using System.Numerics;
using SkiaSharp;
using tovo.City;
using tovo.Core;
using Zund.Engine;
using Zund.Harness;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.City;

public class CityArtScenarios
{
    /// <summary>
    /// The side of the bitmap that Painted measures in, so its results are exact to 1/96 of a
    /// sprite.
    /// </summary>
    private const int Pixels = 96;

    /// <summary>
    /// The second argument of Range is a count, so the list ends at TREE2 only as long as CASTLE is
    /// 1.
    /// </summary>
    private static IEnumerable<int> Types => Enumerable.Range(CASTLE, TREE2);
    /// <summary>
    /// SKIN is left out because its picture depends on the active skin, which has a test of its
    /// own.
    /// </summary>
    private static IEnumerable<Common.Level> Stages => Enum.GetValues<Common.Level>().Except([Common.Level.SKIN]);

    [Scenario]
    public void EveryYardLiesOnTheFootprintThatTheServerGives()
    {
        using var game = Play.From(Saves.NewPlayer);
        foreach (var type in Types.Except([WALLS, TREE1, TREE2]))
        {
            var item = CityItems.GetItem(type)!;
            Assert.Equal(
                Game.Instance.Requirements.ConstructionRequirements.Buildings[type].BuildingSize.X,
                item.gridSize
            );
            foreach (var stage in Stages)
            {
                var yard = CitySprites.GetSprite(item.idleSprites[0])!.GetTextureData(stage);
                var drawn = Painted(yard.textureName, leastAlpha: 200);
                // Brings the sprite's scale and offsets into the units of gridSize, so that its
                // painted edges can be compared with the footprint.
                var (side, centre) = (0.113136f * yard.scale, 0.011047f * new Vector2(yard.offsetX, yard.offsetY));
                var left = centre.X + (drawn.Left - 0.5f) * side;
                // Painted measures y downwards and the ground's y runs upwards, hence the
                // subtraction from 0.5.
                var (top, bottom) = (centre.Y + (0.5f - drawn.Top) * side, centre.Y + (0.5f - drawn.Bottom) * side);

                // A yard's corners are rounded, so it stops a little short of the footprint's.
                var slack = 0.2f * item.gridSize;
                // A yard may stick out by 0.15 but fall short by a fifth of its size. For gridSize
                // 4 the bottom lies between -0.15 and 0.8, the top between 3.2 and 4.15, and the
                // left edge between about -2.98 and -2.03.
                Assert.InRange(bottom, -0.15f, slack);
                Assert.InRange(item.gridSize - top, -0.15f, slack);
                Assert.InRange(left + 0.7071f * item.gridSize, -0.15f, slack);
            }
        }
    }

    [Scenario]
    public void EveryMenuPictureExistsAndFillsItsBox()
    {
        using var game = Play.Blank();
        // Both ways of naming a picture are checked for each type and stage; Distinct drops the
        // names that they share.
        var names =
            from type in Types
            from stage in Stages
            from name in new[] { CitySprites.PictureOf(type, stage), $"{stringId[type]}_{(int)stage}" }
            select name;
        foreach (var name in names.Concat(["skin_winter", "skin_autumn", "skin_royal", "TileBase_6x6"]).Distinct())
        {
            var drawn = Painted(name, leastAlpha: 10);
            // The longer side decides, so a tall or a flat picture passes if it fills the box in
            // one direction.
            Assert.True(Math.Max(drawn.Width, drawn.Height) > 0.85f, $"{name} covers only {drawn}");
        }
    }

    [Scenario]
    public void TheCastleTakesThePictureOfTheActiveSkin()
    {
        using var game = Play.From(Saves.Maxed);
        Game.Instance.ActiveSkin.ChangeSkin("2001");
        Assert.Equal("skin_autumn", CitySprites.PictureOf(CASTLE, Common.Level.SKIN));
        Assert.All(
            CityItems.GetItem(CASTLE)!.idleSprites,
            layer =>
                Assert.StartsWith(
                    "skin_autumn",
                    CitySprites.GetSprite(layer)!.GetTextureData(Common.Level.SKIN).textureName
                )
        );

        // A null skin means the default look, so the SKIN stage then leads to an ordinary castle
        // picture.
        Game.Instance.ActiveSkin.ChangeSkin(null);
        Assert.Equal("Headquarters1", CitySprites.PictureOf(CASTLE, Common.Level.SKIN));
    }

    [Fact]
    public void LeftFacingsShareTheRightOnesAndMissingOnesFallBack()
    {
        // Only two textures have names: LEFT borrows the right one, while TOP and LEVEL3 have none
        // and fall back to the bottom one. Zero is no level and throws.
        var sprite = new SpriteCollection.SpriteData();
        (sprite.bottomTexture.textureName, sprite.rightTexture.textureName) = ("bottom", "right");

        Assert.Equal("right", sprite.GetTextureData(Common.Direction.LEFT).textureName);
        Assert.Equal("bottom", sprite.GetTextureData(Common.Direction.TOP).textureName);
        Assert.Equal("bottom", sprite.GetTextureData(Common.Level.LEVEL3).textureName);
        Assert.Throws<ArgumentOutOfRangeException>(() => sprite.GetTextureData((Common.Level)0));
    }

    /// <summary>The part of its square that a sprite covers, from 0 to 1 and y down.</summary>
    private static SKRect Painted(string? name, int leastAlpha)
    {
        using var bitmap = new SKBitmap(Pixels, Pixels);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        Sprites.Get(name)!.Paint(canvas, SKRect.Create(Pixels, Pixels));
        // Pixels come row by row, so index 100 is x = 4, y = 1. Aggregate has no seed and throws
        // when no pixel is opaque enough, so an empty sprite fails the test.
        var covered = bitmap
            .Pixels.Index()
            .Where(pixel => pixel.Item.Alpha >= leastAlpha)
            .Select(pixel => SKRect.Create(pixel.Index % Pixels, pixel.Index / Pixels, 1, 1))
            .Aggregate(SKRect.Union);
        return SKMatrix.CreateScale(1f / Pixels, 1f / Pixels).MapRect(covered);
    }
}
