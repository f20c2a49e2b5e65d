/*
 * Turns a map record into what its tile shows and which popup belongs to it. Show picks a method
 * by the record's type; buildings go through ShowBuilding, which sets sprite, layer, collider and
 * popup, and ShowWithPlate adds the tile's interface to that. Pooled decorations and ground
 * patches are noted in usedAssets, while shields, flags and effects are only switched on here. The
 * tile therefore has to be cleared before it shows another record.
 */
using static MapCacheResource;

namespace tovo.Map;

// What each kind of record looks like.
public sealed partial class WorldTile
{
    private const float CastleShieldScale = 0.75f;
    private const float WonderShieldScale = 1.2f;
    private const float DecorationScatter = 0.25f;

    /// <summary>
    /// A listed skin wins over the level. Otherwise the arms are tried in order: level 4 gives
    /// wm_hq1, 5 gives wm_hq2, exactly 20 gives wm_hq5, and 21 upwards gives wm_hq6.
    /// </summary>
    public static string CastleSprite(int level, string skinId) =>
        skinId switch
        {
            "2000" => "wm_hq_winter",
            "2001" => "wm_hq_autumn",
            "2002" => "wm_hq_royal",
            _ => level switch
            {
                < 5 => "wm_hq1",
                < 10 => "wm_hq2",
                < 15 => "wm_hq3",
                < 20 => "wm_hq4",
                20 => "wm_hq5",
                _ => "wm_hq6",
            },
        };

    public static string ResourceSprite(ResourceType type) =>
        type switch
        {
            ResourceType.STONE => "wm_cement",
            ResourceType.WOOD => "wm_oil",
            ResourceType.IRON => "wm_steel",
            ResourceType.FOOD => "wm_farm",
            ResourceType.SILVER => "wm_house",
            ResourceType.GOLD_KVK => "Gold Mine",
            ResourceType.ARENA => "wm_loot",
            _ => "",
        };

    /// <summary>
    /// Ruins are checked before the resource type, so a field with ruins does not show its
    /// resource.
    /// </summary>
    public static string FieldSprite(MapCacheResource field) =>
        field.OutpostRuins != null ? "wm_ruins" : ResourceSprite(field.MapResourceType);

    private void Show(MapCacheResource record)
    {
        switch (record)
        {
            case CastleCacheResource castle:
                ShowCastle(castle);
                break;
            case GatherPointCacheResource or GatheringCacheResource:
                ShowWithPlate(FieldSprite(record), TileType.Resource, Constants.MODAL_MAP_RESOURCES);
                break;
            case MonsterCacheResource:
                attachedMonster = MonstersManager.Instance.GetActiveMonsterById(record.ID);
                ShowBuilding("Forest_3", TileType.Monster);
                // Among trees the figures could not be made out.
                if (MapController.GetSpriteTileType(gridPosition) > MapObjectReferences.ForestKinds)
                    Decorate();
                break;
            case MonsterFortCacheResource:
                var fort = SpecialEventHandler.GetMapFortSprite();
                ShowWithPlate(fort, TileType.MonsterFort, Constants.MODAL_MAP_BANDIT_ATTACK);
                break;
            case WonderCacheResource wonder:
                ShowWonder(wonder);
                break;
            case VillageCacheResource village:
                ShowBuilding("Village", TileType.Resource);
                villageGiftHolder.SetRenderCamera(MapController.Instance.MapCamera);
                // The gift shows only while it is uncollected and the tile is out of the fog.
                // CheckAndUpdateFogOfWar updates the tile again when its fog first opens, which
                // makes the gift appear then.
                villageGiftHolder.SetActive(!village.IsCollected && IsVisible);
                break;
            case RuneCacheResource:
                ShowBuilding("map_rune", TileType.Resource, Constants.MODAL_MAP_RUNES);
                break;
            default:
                ShowGround(record);
                break;
        }
    }

    private void ShowBuilding(string sprite, TileType type, string popup = "")
    {
        MapArt.Show(TileRenderer, sprite);
        // A lair lies among the trees of its tile, and everything else in front of the neighbours'.
        TileRenderer.SortingLayer = type == TileType.Monster ? MapLayers.Lines : MapLayers.Objects;
        setTileCollider(type);
        _popup = popup;
    }

    private void ShowWithPlate(string sprite, TileType type, string popup)
    {
        ShowBuilding(sprite, type, popup);
        ShowUI(true);
    }

    private void ShowCastle(CastleCacheResource castle)
    {
        ShowWithPlate(CastleSprite(castle.Level, castle.SkinId), TileType.Castle, Constants.MODAL_MAP_INFO);
        if (castle.HasShield)
            ShowShield(CastleShieldScale);
        ShowFlag(castle.CountryCode);
        // Kept in a field so that ClearPictures can despawn it; spawning again without a clear
        // would lose hold of the first one.
        if (castle.HasFire)
            fireEffect = Effects.Spawn(nameof(MapManager.FireEffect), MapManager.FireEffect, Node);
        if (castle.HasSmoke)
            smokeEffect = Effects.Spawn(nameof(MapManager.SmokeEffect), MapManager.SmokeEffect, Node);
    }

    private void ShowWonder(WonderCacheResource wonder)
    {
        var sprite =
            wonder.WonderType == WonderType.LOST_TEMPLE
                ? "MiniWonder_Temple"
                : Game.Instance.GetWonderDefinition(wonder.WonderType)?.GetSpriteName();
        ShowWithPlate(sprite ?? "", TileType.Wonder, Constants.MODAL_MAP_WONDER);
        if (wonder.Status == WonderCacheResource.WonderStatus.PROTECTED)
            ShowShield(WonderShieldScale);
        Place(MapObjectReferences.Instance._miniWonderBackgroundPatch.Spawn(), Vector3.Zero);

        const int reach = MapHelper.ClearZoneNearMiniWonder - 1;
        // Covers a diamond round the wonder. Steps of 2 keep i + j at the same parity as reach, so
        // every other position is left out: a reach of 2 would give 3 + 2 * 2 + 2 * 1 = 9
        // positions.
        for (var i = -reach; i <= reach; i++)
        for (var j = Math.Abs(i) - reach; j <= reach - Math.Abs(i); j += 2)
            MapController.Instance.AddTileNearMiniWonder(wonder.GridPosition, wonder.GridPosition + new Vector2(i, j));
    }

    private void ShowGround(MapCacheResource record)
    {
        // A landmark takes the place of bare ground and returns early, so its tile gets neither a
        // decoration nor the teleport popup.
        if (Landmark.On(record.GridPosition) is { } landmark)
        {
            (_isLandmark, localizedName) = (true, landmark.Name ?? "");
            ShowWithPlate(landmark.Picture, TileType.Terrain, popup: "");
            return;
        }
        _popup = Constants.MODAL_MAP_TELEPORT;
        // Ground near a wonder does not count as empty and stays undecorated. This relies on the
        // positions that ShowWonder has registered.
        IsEmpty = !MapController.Instance.IsNearMiniWonder(record.GridPosition);
        if (IsEmpty)
            Decorate();
    }

    // Seeded by the position, so that everybody sees the same wood in the same place.
    private void Decorate()
    {
        if (MapController.SpawnDecoration(gridPosition) is not { } decoration)
            return;
        // The generator is shared, so its state is put back afterwards; otherwise later draws
        // elsewhere would follow from this tile's seed.
        var chance = Rng.State;
        Rng.Seed(MapController.GetSeed(gridPosition));
        Place(decoration, new Vector3(Rng.InsideUnitCircle * DecorationScatter, 0));
        Rng.State = chance;
    }

    /// <summary>
    /// Placing and noting go together, so that what the tile has taken from a pool can be found
    /// again.
    /// </summary>
    private void Place(IPoolable asset, Vector3 offset)
    {
        asset.Set(Node, offset);
        usedAssets.Add(asset);
    }
}
