using Zund.LocalServer.Marches;

namespace Zund.LocalServer;

// Acts of war towards the player who logged in last, without the limits that lords keep when they act by themselves.
public sealed partial class LordHandle
{
    public LordHandle Scouts() => Towards(RaidersArea.Scout);

    public LordHandle Attacks() => Towards(RaidersArea.Attack);

    public LordHandle AttacksGatherers() =>
        Towards(
            (lord, human) =>
                RaidersArea.AttackGatherers(
                    lord,
                    RaidersArea.ExposedGatherers(human) ?? throw Refuse("ServerNoSuchTarget")
                )
        );

    public LordHandle HeadsForTheSameField() =>
        Towards((lord, human) => Require(RaidersArea.Race(lord, human), "ServerNoSuchTarget"));

    /// <summary>Calls a rally of five minutes.</summary>
    /// <param name="against">Another lord, in place of the player.</param>
    public LordHandle Rallies(LordHandle? against = null) =>
        Towards(
            (lord, human) => RaidersArea.RallyAgainst(lord, against is null ? human : lord.World.GetPlayer(against.Id))
        );

    /// <param name="of">Another lord, in place of the player.</param>
    public LordHandle JoinsRally(LordHandle? of = null) =>
        Towards(
            (lord, human) =>
                lord.JoinRally(lord.World.Peek<Rally>(of?.Id ?? human.Id) ?? throw Refuse("ServerNoSuchRally"))
        );
}
