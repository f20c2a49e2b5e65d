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

    /// <summary>For want of a report.</summary>
    public (long Own, long Foe) Losses =>
        IsPlayer(Record.Defender)
            ? (LostBy(Record.Defender), LostBy(Record.Attacker))
            : (LostBy(Record.Attacker), LostBy(Record.Defender));

    private static bool IsPlayer(BattleParticipant? side) => side != null && side.UserId == Game.Instance.User.Id;

    private static long LostBy(BattleParticipant? side) =>
        side == null ? 0 : side.InitialTroopsCount - side.TroopsRemaining;
}

/// <summary>Where on the map a fight is seen.</summary>
/// <param name="Box">What it covers on the screen, from the middle between the two sides.</param>
public readonly record struct FightScene(Vector3 Attacker, Vector3 Defender, Rect Box)
{
    public Vector3 Middle => (Attacker + Defender) / 2;

    public static FightScene Of(IFighter attacker, IFighter defender)
    {
        var (map, camera) = (MapController.Instance.MapParent, MapController.Instance.MapCamera);
        var middle = camera.WorldToScreen((attacker.Ground + defender.Ground) / 2).AsVector2();
        var box = attacker.ScreenBox(camera).Union(defender.ScreenBox(camera));
        return new(map.WorldToLocal(attacker.Ground), map.WorldToLocal(defender.Ground), box.Shift(-middle));
    }
}
