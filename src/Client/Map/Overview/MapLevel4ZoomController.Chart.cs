namespace tovo.Map;

// What is drawn on the overview: the cleared land, and the markers.
public sealed partial class MapLevel4ZoomController
{
    private const float LargeMarker = 0.25f;
    private const float SmallMarker = 0.1f;

    /// <summary>In tiles: how far from the player's castle a small marker is clear of the castle's own.</summary>
    private const float CastleClearance = 5;

    /// <summary>World units from the middle of the player's castle down to that of his name.</summary>
    private const float PlateDrop = 0.27f;

    private static readonly Color _ownedByPlayer = UIMapElementPlatesCommonData.sideOwnColor;
    private static readonly Color _ownedByAlly = UIMapElementPlatesCommonData.sideAllyColor;
    private static readonly Color _ownedByEnemy = UIMapElementPlatesCommonData.sideFoeColor;
    private static readonly Color _uncollected = Color.Hex(0xFFD95A);

    /// <summary>A pixel for each tile: solid where the fog is cleared, which cuts it out of the chart.</summary>
    private readonly PixelTexture _mapBackgroundTexture = new(MapHelper.KingdomsWidth, MapHelper.KingdomsHeight);
    private readonly Dictionary<Vector2, ClickableObject> _usedObjects = [];

    /// <summary>By grid position.</summary>
    public IReadOnlyDictionary<Vector2, ClickableObject> Markers => _usedObjects;

    public bool ShowsAsCleared(Vector2 displayCoords) =>
        _mapBackgroundTexture[(int)displayCoords.X, (int)displayCoords.Y].A > 0;

    private void PaintClearedZones()
    {
        _mapBackgroundTexture.Fill(default);
        foreach (var zoneId in MapHelper.ClearedZones.Concat(MapHelper.ZoneClearedFogSquares.Keys))
            PaintZone(zoneId);
    }

    private void OnFogUpdated((int ZoneId, bool RevealedByMarch) change) => PaintZone(change.ZoneId);

    private void PaintZone(int zoneId)
    {
        var origin = MapHelper.GetZoneOriginFromZoneId(zoneId);
        if (!IsInMyKingdom(origin))
            return;
        var corner = KingdomsHandler.GetDisplayGridPosition(origin);
        for (var square = 0; square < MapHelper.CellSizeX * MapHelper.CellSizeY; square++)
        {
            var (y, x) = Math.DivRem(square, MapHelper.CellSizeX);
            _mapBackgroundTexture[(int)corner.X + x, (int)corner.Y + y] = MapHelper.CheckFogOnTileSquare(zoneId, square)
                ? Color.Red
                : default;
        }
    }

    private void AddCastle(Vector2 position, Color colour) =>
        AddMarker(position, "world-player-base", colour, LargeMarker);

    private void ShowHome()
    {
        AddCastle(Me.GridPosition, _ownedByPlayer);
        _homePlate.Node.LocalPosition = -Centring(Me.GridPosition) - PlateDrop * Vector3.UnitZ;
        _homePlate.Show(true);
    }

    private void AddVillage(VillageCacheResource village)
    {
        if (!village.IsVisible)
            return;
        if (village.IsCollected)
            AddMarker(village.GridPosition, "misc-world-map-village-visited", _ownedByPlayer, SmallMarker);
        else
            AddMarker(village.GridPosition, "misc-world-map-village", _uncollected, SmallMarker);
    }

    private void AddWonder(WonderCacheResource wonder)
    {
        var colour =
            wonder.KingId <= 0 ? Color.White
            : wonder.IsHeldByMyAlliance ? _ownedByAlly
            : _ownedByEnemy;
        AddMarker(wonder.GridPosition, "world-mini-wonder", colour, LargeMarker);
    }

    private void UpdateAllianceMembers(List<AllianceMember> members)
    {
        if (!Node.ActiveInHierarchy)
            return;
        foreach (var member in members)
            if (member.RealK == Me.KingdomId && member.UserId != Me.Id && member.IsVisible)
                AddCastle(member.GridPosition, _ownedByAlly);
    }

    private void AddMarker(Vector2 position, string sprite, Color colour, float scale)
    {
        if (_usedObjects.ContainsKey(position))
            return;
        var marker = _usedObjects[position] = MapObjectReferences.Instance._clickableObject.Spawn();
        // Where markers overlap, the higher is seen and tapped: the small ones, then the player's own.
        var height =
            scale == SmallMarker ? 3
            : position == Me.GridPosition ? 2
            : 1;
        var place = scale == SmallMarker ? ClearOfCastle(position) : position;
        marker.Set(_mapParent, -Centring(place) + Vector3.UnitY * height);
        marker.UpdateRenderer(Sprites.Get(sprite), colour);
        marker.UpdateScale(new Vector3(scale));
        marker.SetOnclickDetails(position, HandleObjectClick);
    }

    private static Vector2 ClearOfCastle(Vector2 position) =>
        position - Me.GridPosition is var away && away.Length() is > 0 and < CastleClearance
            ? Me.GridPosition + Vector2.Normalize(away) * CastleClearance
            : position;

    private void RepoolMarkers()
    {
        foreach (var marker in _usedObjects.Values)
            marker.Repool();
        _usedObjects.Clear();
    }
}
