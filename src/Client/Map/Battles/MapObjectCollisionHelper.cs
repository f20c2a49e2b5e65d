namespace tovo.Map;

/// <summary>
/// The circle round anything that can fight, with eight slots in which its opponents stand. Its node's local position
/// must be its place on the map.
/// </summary>
public sealed class MapObjectCollisionHelper : Component
{
    public const int SlotCount = 8;
    public const int SlotAngle = 360 / SlotCount;

    /// <summary>Nearest first. The slot straight across is never tried.</summary>
    private static readonly int[] SearchOrder = [0, -1, 1, -2, 2, -3, 3];

    /// <summary>Slot k faces the heading k x 45 degrees.</summary>
    private readonly MapObjectCollisionHelper?[] battleSlots = new MapObjectCollisionHelper?[SlotCount];

    public event Action<MapObjectCollisionHelper>? onRegister;
    public event Action<MapObjectCollisionHelper>? onUnregister;

    public float Radius { get; set; } = 0.5f;

    /// <summary>What the circle is round.</summary>
    public IFighter? Fighter => field ??= Node.Get<IFighter>();

    /// <summary>Empties the slots without telling anyone.</summary>
    public void Clear() => Array.Clear(battleSlots);

    /// <summary>Empties the slots, and leaves the opponents' too.</summary>
    public void ClearListeners()
    {
        foreach (var opponent in battleSlots)
            if (opponent != null)
                UnRegisterCollisionObject(opponent, callEvent: true);
    }

    public bool HasAnyRegisteredObject() => GetTargetForBattle() != null;

    public bool HasRegisteredObject(MapObjectCollisionHelper obj) => SlotOf(obj) >= 0;

    public MapObjectCollisionHelper? GetTargetForBattle() => Array.Find(battleSlots, static held => held != null);

    /// <summary>Pairs the two up, on both sides. An opponent that is listed already only changes its slot.</summary>
    public void RegisterCollisionObject(MapObjectCollisionHelper obj)
    {
        var isNew = !HasRegisteredObject(obj);
        if (!Seat(obj) || !isNew)
            return;
        onRegister?.Invoke(obj);
        obj.RegisterCollisionObject(this);
    }

    public void UnRegisterCollisionObject(MapObjectCollisionHelper obj, bool callEvent)
    {
        var slot = SlotOf(obj);
        if (slot < 0)
            return;
        battleSlots[slot] = null;
        if (!callEvent)
            return;
        onUnregister?.Invoke(obj);
        obj.UnRegisterCollisionObject(this, callEvent: true);
    }

    /// <summary>Moves an opponent to the slot that now faces it.</summary>
    public void CheckRegisteredObjectsDirection(MapObjectCollisionHelper obj)
    {
        if (HasRegisteredObject(obj))
            Seat(obj);
    }

    /// <summary>The slot nearest to facing the object that is free or its own; -1 for none.</summary>
    public int GetAvailableDirection(MapObjectCollisionHelper obj) =>
        FindSlot(SlotFacing(obj.Node.LocalPosition), obj) ?? -1;

    public int GetClosestFreeDir(int dir) => dir is >= 0 and < SlotCount ? FindSlot(dir, holder: null) ?? dir : dir;

    /// <summary>The slot that faces a place on the map, taken or not.</summary>
    public int SlotFacing(Vector3 localPosition) =>
        (TOVO_Utils.GetDirectionXZ(Node.LocalPosition, localPosition) + SlotAngle / 2) / SlotAngle % SlotCount;

    /// <summary>Where on the map a circle of that radius stands in a slot.</summary>
    public Vector3 GetTargetSafePositon(int dir, float radius) =>
        Node.LocalPosition + Headings.Step(dir * SlotAngle, Radius + radius);

    /// <summary>Where on the map an opponent is to stand; zero for one that is not listed.</summary>
    public Vector3 GetTargetSafePositon(MapObjectCollisionHelper obj) =>
        SlotOf(obj) is var slot and >= 0 ? GetTargetSafePositon(slot, obj.Radius) : Vector3.Zero;

    /// <summary>The world point on the circle, or that far beyond it, towards another world point or away from it.</summary>
    public Vector3 GetPointInRange(Vector3 startPos, float addDistance, bool invertDirection) =>
        GetPointInRangeFromPosition(Node.Position, startPos, addDistance, invertDirection);

    public Vector3 GetPointInRangeFromPosition(
        Vector3 crtPos,
        Vector3 targetPos,
        float addDistance,
        bool invertDirection
    ) =>
        targetPos == crtPos
            ? crtPos
            : crtPos + Vector3.Normalize(targetPos - crtPos) * (invertDirection ? -1 : 1) * (Radius + addDistance);

    protected override void OnDisabled() => Clear();

    private int SlotOf(MapObjectCollisionHelper obj) => Array.IndexOf(battleSlots, obj);

    private bool Seat(MapObjectCollisionHelper obj)
    {
        var slot = GetAvailableDirection(obj);
        UnRegisterCollisionObject(obj, callEvent: false);
        if (slot >= 0)
            battleSlots[slot] = obj;
        return slot >= 0;
    }

    private int? FindSlot(int around, MapObjectCollisionHelper? holder)
    {
        foreach (var offset in SearchOrder)
        {
            var slot = TOVO_Utils.ClampInt(around + offset, SlotCount);
            if (battleSlots[slot] == null || battleSlots[slot] == holder)
                return slot;
        }
        return null;
    }
}
