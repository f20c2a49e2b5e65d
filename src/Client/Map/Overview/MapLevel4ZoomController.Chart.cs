namespace tovo.Map;

// What is drawn on the overview: the cleared land, and the markers.
public sealed partial class MapLevel4ZoomController
{
    private const float LargeMarker = 0.25f;
    private const float SmallMarker = 0.1f;

    /// <summary>In tiles: how far from the player's castle a small marker is clear of the castle's own.</summary>
    private const float CastleClearance = 9;

    /// <summary>In tiles: how near the middles of two large markers may come.</summary>
    private const float LargeClearance = 11;
    private const int MostSteps = 8;

    /// <summary>World units from the middle of the player's castle down to that of his name.</summary>
    private const float PlateDrop = 0.52f;

    private static readonly Color _ownedByPlayer = UIMapElementPlatesCommonData.sideOwnColor;
    private static readonly Color _ownedByAlly = UIMapElementPlatesCommonData.sideAllyColor;
    private static readonly Color _ownedByEnemy = UIMapElementPlatesCommonData.sideFoeColor;
    private static readonly Color _uncollected = Color.Hex(0xFFD95A);

    private readonly KnownLand _known = new();
    private readonly Dictionary<Vector2, ClickableObject> _usedObjects = [];

    /// <summary>Where the castles and wonders are shown, in tiles.</summary>
    private readonly List<Vector2> _largeMarkers = [];

    /// <summary>By grid position.</summary>
    public IReadOnlyDictionary<Vector2, ClickableObject> Markers => _usedObjects;

    private void PaintClearedZones()
    {
        _known.Clear(isKnown: !MapHelper.UseFogOfWar);
        foreach (var zoneId in MapHelper.ClearedZones)
            PaintZone(zoneId);
        foreach (var zoneId in MapHelper.ZoneClearedFogSquares.Keys)
            PaintZone(zoneId);
    }

    private void OnFogUpdated((int ZoneId, bool RevealedByMarch) change) => PaintZone(change.ZoneId);

    private void PaintZone(int zoneId)
    {
        var origin = MapHelper.GetZoneOriginFromZoneId(zoneId);
        if (!MapHelper.UseFogOfWar || !IsInMyKingdom(origin))
            return;
        var corner = KingdomsHandler.GetDisplayGridPosition(origin);
        _known.Set((int)corner.X, (int)corner.Y, MapHelper.ClearedSquares(zoneId));
    }

    private void AddCastle(Vector2 position, Color colour) =>
        AddMarker(position, "world-player-base", colour, LargeMarker);

    private void ShowHome()
    {
        AddCastle(Me.GridPosition, _ownedByPlayer);
        _homePlate.Node.LocalPosition = -Centring(Me.GridPosition) - PlateDrop * Vector3.UnitZ;
        _homePlate.Show(true);
        _homeGlow.LocalPosition = -Centring(Me.GridPosition);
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
        var place = scale == SmallMarker ? ClearOfNames(ClearOfCastle(position)) : ClearOfOthers(position);
        // What stands farther south is in front.
        marker.Set(_mapParent, -Centring(place) + Vector3.UnitY * (height - place.Y % KingdomSize.Y / KingdomSize.Y));
        marker.UpdateRenderer(Sprites.Get(sprite), colour);
        marker.UpdateScale(new Vector3(scale));
        marker.SetOnclickDetails(position, HandleObjectClick);
    }

    /// <summary>Castles that stand close move apart, so that each can be told and tapped. The player's own stays.</summary>
    private Vector2 ClearOfOthers(Vector2 position)
    {
        var place = position;
        for (var step = 0; step < MostSteps; step++)
        {
            if (_largeMarkers.Find(other => Vector2.Distance(other, place) < LargeClearance) is not { X: > 0 } near)
                break;
            var away = place == near ? Vector2.UnitX : Vector2.Normalize(place - near);
            place = near + away * (LargeClearance + 0.1f);
        }
        _largeMarkers.Add(place);
        return place;
    }

    /// <summary>Villages leave the names readable.</summary>
    private Vector2 ClearOfNames(Vector2 position)
    {
        var at = KingdomsHandler.GetDisplayGridPosition(position) * worldToGridRatio;
        at.Y = Geography.Height - at.Y;
        foreach (var name in _sheets.Names?.Captions ?? [])
            if (name.Contains(at))
                return position
                    + new Vector2(0, at.Y < name.Center.Y ? at.Y - name.Y : at.Y - name.Top) / worldToGridRatio;
        return position;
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
        _largeMarkers.Clear();
    }
}
