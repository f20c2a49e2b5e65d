/*
 * Builds the item and sprite definitions in the constructor and keeps them in Packed, from which
 * CityItems and CitySprites make their lookups by id. Adding a building or a character registers
 * one item through AddItem, then a sprite for each layer or action through AddSprite, which files
 * the sprite's id under the item. Items hold only those ids, so both lists must come from the same
 * instance. Pictures are measured later, through the Measure delegates.
 */
using tovo.City.Art;
using static tovo.City.SpriteCollection;

namespace tovo.City;

/// <summary>
/// Fills the item and sprite collections from the art. A building has three layers: its yard, which walkers cross; its
/// body, which they pass behind; and last the two together at scale 0, which is its picture in menus.
/// </summary>
internal sealed partial class CityDefinitions
{
    private CityDefinitions()
    {
        foreach (var design in BuildingDesign.All)
            AddBuilding(design);
        foreach (var figure in Outfit.All)
            AddCharacter(figure);
        foreach (var item in EditorItems.All.Values)
            AddEditorItem(item);
    }

    public static CityDefinitions Packed { get; } = new();

    /// <summary>
    /// Property initializers run before the constructor's body, so both lists exist when the first
    /// design is added.
    /// </summary>
    public ItemsCollection Items { get; } = new();
    public SpriteCollection Layers { get; } = new();

    /// <summary>
    /// The whole picture gets a default framing, whose side of 0 makes its scale 0, and so is not
    /// measured.
    /// </summary>
    private static TextureData PictureLayer(ParentData parent, string name, Layer layer) =>
        new()
        {
            parent = parent,
            textureName = CityArt.LayerName(name, layer),
            Measure = () => layer == Layer.Whole ? default : CityArt.Frame(name, layer),
        };

    /// <summary>
    /// Walls end up with one idle sprite, a road with two and other buildings with three. Whole
    /// must stay last, because CitySprites.PictureOf takes the last idle sprite.
    /// </summary>
    private void AddBuilding(BuildingDesign design)
    {
        var isWalls = design.Type == BuildingsTypes.WALLS;
        var item = AddItem(design.Type, BuildingsTypes.stringId[design.Type], design.Size);
        item.configuration.isMovable = !isWalls;
        item.configuration.isUpgradable = !BuildingsTypes.IsDecoration(design.Type);

        // The gate of the trench shows the walls.
        if (!isWalls)
        {
            AddStages(item, design, Layer.Ground);
            if (design.Type != BuildingsTypes.ROAD)
                AddStages(item, design, Layer.Body);
        }
        AddStages(item, design, Layer.Whole);
    }

    private void AddStages(ItemsCollection.ItemData item, BuildingDesign design, Layer layer)
    {
        // Shadows fall across roads.
        var renderingLayer =
            layer != Layer.Ground ? Common.RenderingLayer.SPRITE
            : design.Type == BuildingsTypes.ROAD ? Common.RenderingLayer.GROUND
            : Common.RenderingLayer.SHADOW;
        var (sprite, parent) = AddSprite(item, Common.State.IDLE, renderingLayer);
        (sprite.level1Texture, sprite.level2Texture, sprite.level3Texture) = (Stage(1), Stage(2), Stage(3));
        (sprite.level4Texture, sprite.level5Texture, sprite.level6Texture) = (Stage(4), Stage(5), Stage(6));
        // GetTextureData falls back to this one when a stage has no picture or no castle skin
        // matches the active one.
        sprite.bottomTexture = sprite.level1Texture;
        if (design.Type == BuildingsTypes.CASTLE)
            sprite.skins = [.. Style.Skins.Keys.Select(Picture)];

        TextureData Stage(int stage) => Picture(design.NameAt(stage));

        TextureData Picture(string name) => PictureLayer(parent, name, layer);
    }

    private void AddCharacter(Outfit outfit)
    {
        var item = AddItem(outfit.ItemId, outfit.Name, gridSize: 1);
        item.configuration = new()
        {
            isCharacter = true,
            isMovable = false,
            isUpgradable = false,
            speed = outfit.Speed,
            buildTime = outfit.BuildTime,
        };
        foreach (var action in outfit.Actions)
        {
            var (sprite, parent) = AddSprite(item, action, Common.RenderingLayer.SPRITE);
            sprite.hasDirection = true;
            // Five sheets cover eight facings, since GetTextureData gives LEFT the RIGHT sheet,
            // and likewise for the diagonals.
            sprite.bottomTexture = Sheet(Common.Direction.BOTTOM);
            sprite.bottomRightTexture = Sheet(Common.Direction.BOTTOM_RIGHT);
            sprite.rightTexture = Sheet(Common.Direction.RIGHT);
            sprite.topRightTexture = Sheet(Common.Direction.TOP_RIGHT);
            sprite.topTexture = Sheet(Common.Direction.TOP);

            TextureData Sheet(Common.Direction facing) =>
                new()
                {
                    parent = parent,
                    texture = Sprites.Get(FigureSheets.NameOf(outfit, action, facing)),
                    numberOfColumns = FigureSheets.Columns,
                    numberOfRows = FigureSheets.Rows,
                    framesCount = FigureSheets.Frames,
                    fps = action == Common.State.IDLE ? 5 : 12,
                    Measure = () => FigureSheets.Framing,
                };
        }
    }

    /// <summary>
    /// Ids must be unique across buildings and characters, or ToDictionary in CityItems throws. The
    /// returned item is the listed object itself, so callers can go on configuring it.
    /// </summary>
    private ItemsCollection.ItemData AddItem(int id, string name, int gridSize)
    {
        Items.list.Add(
            new()
            {
                id = id,
                name = name,
                gridSize = gridSize,
            }
        );
        return Items.list[^1];
    }

    private (SpriteData Sprite, ParentData Parent) AddSprite(
        ItemsCollection.ItemData item,
        Common.State state,
        Common.RenderingLayer layer
    )
    {
        // The id is the sprite's place in the list counted from 1: with 4 sprites present, the
        // next gets 5.
        var sprite = new SpriteData
        {
            id = Layers.list.Count + 1,
            name = item.name,
            gridSize = item.gridSize,
            renderingLayer = layer,
        };
        Layers.list.Add(sprite);
        item.AddSprite(sprite, state);
        // The parent takes the rendering order as it is now, still 0; a later change to the
        // sprite's own would not reach RenderQueue.
        return (sprite, new ParentData(sprite.gridSize, layer, sprite.renderingOrder));
    }
}
