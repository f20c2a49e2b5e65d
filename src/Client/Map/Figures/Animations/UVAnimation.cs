/*
 * Turns a troop's kind, tier, action and heading into a cell of a sprite sheet and steps a quad
 * through the cells of one loop. SetTroopTier comes first, as PlayAnimation picks the sheet, the
 * sorting layer and the frame rate from what it stored. PlayAnimation then starts Animate as a
 * routine, which works out column and row anew for each frame. The quad's Sprite doubles as the
 * stop signal: StopAnimations clears it and the loop ends. Rows and columns have to match the
 * layout that TroopSheets paints.
 */
namespace tovo.Map.Animations;

/// <summary>Plays a figure's loops by moving its quad's texture coordinates over a sheet.</summary>
public sealed class UVAnimation : Component
{
    private readonly SetSortingLayer _setSortingLayer = new(AnimationsManager.DefaultSortingLayer, 0);
    private Quad _quad = null!;
    private MapObjectsData.ObjectSizeData _data = null!;
    private MapObjectsData.Type _troopType;
    private TroopTier _troopTier;
    private Routine? _animationRoutine;
    /// <summary>
    /// Null while nothing plays. Animate sets it and StopAnimations clears it, so the same loop can
    /// be started again after a stop.
    /// </summary>
    private AnimType? _currentAnimation;
    private float _direction;

    /// <summary>The direction of a number of degrees, counted anticlockwise from north.</summary>
    public static Direction GetDirection(float degrees) =>
        degrees switch
        {
            >= 250 and <= 295 => Direction.E,
            >= 295 and <= 340 => Direction.NE,
            >= 205 and <= 250 => Direction.SE,
            >= 160 and <= 205 => Direction.S,
            >= 115 and <= 160 => Direction.SW,
            >= 70 and <= 115 => Direction.W,
            >= 25 and <= 70 => Direction.NW,
            _ => Direction.N,
        };

    /// <summary>
    /// Stores without restarting anything; a loop that is running keeps its sheet and its frame
    /// rate until the next start.
    /// </summary>
    public void SetTroopTier(TroopTier tier, MapObjectsData.Type type, MapObjectsData.ObjectSizeData data) =>
        (_troopTier, _troopType, _data) = (tier, type, data);

    /// <summary>Takes effect with the next frame of the loop.</summary>
    public void SetDirection(float newDirection) => _direction = newDirection;

    public void PlayAnimation(AnimType animType)
    {
        // A scout never lands, and its flight is on the attack rows.
        var flies = _troopType == MapObjectsData.Type.Scout;
        if (flies)
            animType = AnimType.ATTACK;
        // Asking again for the loop that plays must not throw it back to frame 0.
        if (_currentAnimation == animType)
            return;
        StopAnimations();
        // The sheet has to be in place before the routine starts, since Animate ends at once on a
        // quad without a sprite.
        _quad.Sprite = GetMaterialForTroop();
        _setSortingLayer.SetLayer(
            flies ? AnimationsManager.PlaneSortingLayer : AnimationsManager.DefaultSortingLayer,
            0
        );
        _animationRoutine = StartRoutine(Animate(animType));
    }

    public void StopAnimations()
    {
        StopRoutine(_animationRoutine);
        (_animationRoutine, _currentAnimation, _quad.Sprite) = (null, null, null);
    }

    protected override void OnAttached()
    {
        _quad = Node.Require<Quad>();
        Node.Add(_setSortingLayer);
    }

    protected override void OnDisabled() => StopAnimations();

    /// <summary>
    /// First column of the kind's block, in the order of TroopSheets.Kinds. Infantry is block 3, so
    /// its frame 2 is in column 3 * MaxFrames + 2. Cavalry and the kinds with a sheet of their own
    /// start at column 0.
    /// </summary>
    private static int GetColumnForTroopType(MapObjectsData.Type type) =>
        AnimationsManager.MaxFrames
        * type switch
        {
            MapObjectsData.Type.Siege => 1,
            MapObjectsData.Type.Rebel => 2,
            MapObjectsData.Type.Infantry => 3,
            MapObjectsData.Type.Ranged => 4,
            _ => 0,
        };

    /// <summary>
    /// Each action takes one row per direction, so AnimType's numbers must follow the order of
    /// TroopSheets.Actions.
    /// </summary>
    private static int GetRowForAnimationType(AnimType animType) => (int)animType * AnimationsManager.Directions;

    private static int GetRowForDirection(Direction direction) =>
        Array.IndexOf(AnimationsManager.DirectionRows, direction);

    private Sprite? GetMaterialForTroop() =>
        _troopType switch
        {
            MapObjectsData.Type.Scout => AnimationsManager.ScoutMaterial,
            MapObjectsData.Type.FlagCarrier => AnimationsManager.FlagCarrierMaterial,
            MapObjectsData.Type.Trader => AnimationsManager.TraderMaterial,
            _ => AnimationsManager.TierMaterial(_troopTier),
        };

    private IEnumerator Animate(AnimType animType)
    {
        _currentAnimation = animType;
        var (framesCount, fps) = animType switch
        {
            AnimType.ATTACK => (_data._attackAnimationFramesCount, _data._attackAnimationTargetFps),
            AnimType.WALK => (_data._walkAnimationTargetFps, _data._walkAnimationTargetFps),
            _ => (_data._idleAnimationTargetFps, _data._idleAnimationTargetFps),
        };
        for (var index = 0; _quad.Sprite is { } sheet; index = (index + 1) % framesCount)
        {
            // One frame as a fraction of the sheet: on a sheet 40 frames wide, unit.X is 1/40.
            var unit = new Vector2(AnimationsManager.ImageSize) / sheet.Size;
            var column = GetColumnForTroopType(_troopType) + index;
            var row = GetRowForAnimationType(animType) + GetRowForDirection(GetDirection(_direction));
            _quad.Uv = new Rect(column * unit.X, row * unit.Y, unit.X, unit.Y);
            yield return Yielders.Get(1f / fps);
        }
    }
}
