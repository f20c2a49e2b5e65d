using static tovo.Map.MapBattleCacheResource;

namespace tovo.Map;

/// <summary>A fight that is over, as it was last seen.</summary>
public sealed record FightEnd(MapBattleCacheResource Record, FightScene Scene)
{
    public bool AttackerHasWon => Record.Result == ResultType.VICTORY;

    /// <summary>Null for other people's fights, as far as the map can tell: a rally goes by the name of its caller.</summary>
    public bool? PlayerHasWon =>
        IsPlayer(Record.Attacker) ? AttackerHasWon
        : IsPlayer(Record.Defender) ? !AttackerHasWon
        : null;

    /// <summary>Null if he fought behind his walls, or in another's rally.</summary>
    public March? OwnArmy => (IsPlayer(Record.Attacker) ? Record.Attacker : Record.Defender)?.GetMapMarch();

    /// <summary>For want of a report.</summary>
    public (FightLosses Own, FightLosses Foe) Losses =>
        IsPlayer(Record.Defender)
            ? (LostBy(Record.Defender), LostBy(Record.Attacker))
            : (LostBy(Record.Attacker), LostBy(Record.Defender));

    internal static bool IsPlayer(BattleParticipant? side) => side != null && side.UserId == Game.Instance.User.Id;

    private static FightLosses LostBy(BattleParticipant? side) =>
        side == null ? default : new(side.InitialTroopsCount - side.TroopsRemaining);
}

/// <summary>Where on the map a fight is seen.</summary>
/// <param name="Box">What it covers, in the map's units as the camera sees them, from the middle between the two sides.</param>
public readonly record struct FightScene(Vector3 Attacker, Vector3 Defender, Rect Box)
{
    /// <summary>On the screen at the present zoom.</summary>
    public Rect ScreenBox => Scaled(Box, FightCamera.Scale);

    public Vector3 Middle => (Attacker + Defender) / 2;

    /// <param name="subject">What is fought for, in the map's x and z.</param>
    public static FightScene Of(IFighter attacker, IFighter defender, Rect subject)
    {
        var (map, camera) = (MapController.Instance.MapParent, MapController.Instance.MapCamera);
        var middle = camera.WorldToScreen((attacker.Ground + defender.Ground) / 2).AsVector2();
        var box = attacker.ScreenBox(camera).Union(defender.ScreenBox(camera));
        box = box.Union(Rect.FromCorners(OnScreen(subject.Min), OnScreen(subject.Max)));
        return new(
            map.WorldToLocal(attacker.Ground),
            map.WorldToLocal(defender.Ground),
            Scaled(box.Shift(-middle), 1 / FightCamera.Scale)
        );

        Vector2 OnScreen(Vector2 place) =>
            camera.WorldToScreen(map.LocalToWorld(new Vector3(place.X, 0, place.Y))).AsVector2();
    }

    private static Rect Scaled(Rect box, float by) => new(box.X * by, box.Y * by, box.Width * by, box.Height * by);
}
