/*
 * Registers three lord deeds and carries out the raids that come of them. BeginRaid sends a scout
 * and starts a timer on the lord; when it fires, Strike looks at the victim again and goes for his
 * gatherers or, through Assault, for his castle. BeginRaid, Strike and RaceIfAllowed write the
 * Truce kept on the human, and MayBeRaided reads it; RaidAlly hits another lord and leaves it
 * alone. The internal methods check none of these limits, and LordHandle calls them directly.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Marches;

/// <summary>The lords' raids on a human and on his allies, and the limits that keep them bearable.</summary>
public sealed class RaidersArea : Area
{
    private const string StrikeTimer = "lordStrikes";

    /// <summary>Part of a human's state.</summary>
    private sealed record Truce(DateTimeOffset Until);

    /// <summary>
    /// Travels with the strike timer, so that the victim is known when it fires.
    /// </summary>
    private sealed record Plan(int VictimId);

    private static FeudTable Table => FeudTable.Instance;

    public override void Register(Registry on)
    {
        on.LordDeed("raid", every: TimeSpan.FromMinutes(5), IsMatch, BeginRaid);
        on.LordDeed("race", every: TimeSpan.FromMinutes(4), Lords.Rivals, RaceIfAllowed);
        on.LordDeed("raidAlly", every: TimeSpan.FromMinutes(20), IsMatch, RaidAlly);

        // For a castle, Site.Type has to equal the id under which BeginRaid started the timer, the
        // human's own, or the strike is not called off.
        on.Event<TargetScouted>(
            (lord, scouted) =>
            {
                // He stays at home whose scout has seen nothing.
                if (scouted is { IsHidden: true, Site.Kind: SiteKind.Castle })
                    lord.Timers.Cancel(StrikeTimer, id: scouted.Site.Type);
            }
        );

        // A refusal must undo only the strike, or the timer would be tried again.
        on.Timer(
            StrikeTimer,
            (lord, timer) => lord.World.Afterwards(next => Strike(next, lord.Id, timer.Details.To<Plan>().VictimId))
        );
    }

    /// <summary>Lords do not save up for it, so the scout's pay comes from nowhere.</summary>
    internal static void Scout(Player lord, Player victim)
    {
        var researches = lord.Get<Town>().Researches;
        // Lifts a missing or zero level to 1 and leaves a higher one as it is.
        researches[ResearchType.Scout] = Math.Max(1, researches.GetValueOrDefault(ResearchType.Scout));
        var watchtower = victim.Get<Town>().Total(BuildingType.Watchtower, BuildingStat.TotalScout);
        // Has to be paid in before SendMarch, whose route can refuse the scout.
        lord.Wallet.Add(ResourceType.Silver, watchtower);
        lord.SendMarch(MarchType.Scout, victim.Profile.Castle);
    }

    internal static void Attack(Player lord, Player victim) =>
        lord.SendMarch(MarchType.Attack, victim.Profile.Castle, ForceAgainst(lord, victim));

    internal static void RallyAgainst(Player lord, Player victim) =>
        lord.CallRally(victim.Profile.Castle, ForceAgainst(lord, victim));

    /// <summary>With an army about as strong as theirs.</summary>
    internal static void AttackGatherers(Player lord, March gatherers)
    {
        // Gatherers of power 1000 draw a force of 600 to just under 1400, but never more than the
        // fair raid on their owner's castle level. Detach may cut it further.
        var fair = Warpath.FairRaidOn(lord.World.Summary(gatherers.OwnerId).CastleLevel);
        lord.SendMarch(
            MarchType.Attack,
            gatherers.Target,
            lord.Detach(Math.Min(fair, gatherers.Troops.Power * (0.6 + 0.8 * lord.World.Random.NextDouble())))
        );
    }

    /// <summary>
    /// Gives the first match, or null if nobody is gathering on a field of high enough level.
    /// </summary>
    internal static March? ExposedGatherers(Player victim) =>
        victim
            .World.MarchesOf(victim.Id)
            .Find(march =>
                march.Phase == MarchPhase.Gathering
                && march.Harvest!.Field.Level >= MarchTable.Instance.AttackableFromLevel
            );

    /// <summary>Heads for the field that one of the human's armies is bound for, if there is one.</summary>
    internal static bool Race(Player lord, Player human)
    {
        var march = human
            .World.MarchesOf(human.Id)
            .Find(march => march is { Type: MarchType.Gather, IsOutbound: true });
        // Only the first outbound gathering march is looked at. If its target is no longer a
        // field, the race is off, even if another march would do.
        if (march is null || human.World.Land.At(march.Target) is not { Kind: SiteKind.Field } field)
            return false;
        GatherersArea.Gather(lord, field);
        return true;
    }

    private static bool IsMatch(PlayerSummary lord, PlayerSummary human) =>
        Lords.Rivals(lord, human) && lord.CastleLevel >= Table.FromCastleLevel;

    /// <summary>
    /// Leaves the truce out, because Strike asks this while the truce set by BeginRaid is still
    /// running; with it in here, that truce would stop the strike.
    /// </summary>
    private static bool IsFairGame(World world, PlayerSummary human) =>
        human.CastleLevel >= Table.FromCastleLevel
        && !human.HasShield
        && world.IsOnline(human.Id)
        && human.Castle.KingdomId != Kingdom.Arena.Id;

    /// <summary>
    /// Without a Truce the comparison with null is false, so the human may be raided; so he may at
    /// the very moment when Until is reached.
    /// </summary>
    private static bool MayBeRaided(Player human) =>
        IsFairGame(human.World, human.World.Summary(human.Id)) && !(human.Find<Truce>()?.Until > human.Now);

    private static void BeginTruce(Player human) => Spare(human, TimeSpan.FromMinutes(Table.TruceMinutes));

    private static void Spare(Player human, TimeSpan time) => human.Set(new Truce(human.Now + time));

    private static void RaceIfAllowed(Player lord, Player human)
    {
        // The truce begins only if a march was really sent, so a race without a field costs the
        // human nothing and spares him nothing.
        if (MayBeRaided(human) && Race(lord, human))
            BeginTruce(human);
    }

    private static void BeginRaid(Player lord, Player human)
    {
        if (!MayBeRaided(human))
            return;
        // Has to come first, since the ride measured below is that of the march it sends.
        Scout(lord, human);
        // However far his scout has to ride, the lord waits for what it sees.
        var ride = lord.World.MarchesOf(lord.Id).Max(march => march.TargetPlayerId == human.Id ? march.Leg.Seconds : 0);
        // The extra second lets the scout arrive before the strike, so that TargetScouted can
        // still cancel it. If SecondsAfterScouting were 60, a ride of 90 seconds would give a
        // strike after 91 and a truce of 182, while a ride of 40 would give 60 and 120.
        var untilStrike = TimeSpan.FromSeconds(Math.Max(Table.SecondsAfterScouting, ride + 1));
        // The truce begins with the strike, which may find him away or in the arena.
        Spare(human, 2 * untilStrike);
        lord.Timers.Start(StrikeTimer, untilStrike, new Plan(human.Id), id: human.Id);
    }

    private static void Strike(World world, int lordId, int victimId)
    {
        // Much can change during the ride: he may have raised a shield or gone offline. The strike
        // is then dropped, and just the short truce from BeginRaid runs on.
        if (!IsFairGame(world, world.Summary(victimId)))
            return;

        var (lord, victim) = (world.GetPlayer(lordId), world.GetPlayer(victimId));
        BeginTruce(victim);
        // Exposed gatherers are attacked half the time; otherwise, or if there are none, the
        // castle is the target.
        if (ExposedGatherers(victim) is { } gatherers && world.Random.Next(2) == 0)
            AttackGatherers(lord, gatherers);
        else
            Assault(lord, victim, oneRallyIn: 3);
    }

    /// <summary>
    /// The human only picks the side: the victim is a lord allied to him and a rival of the raider.
    /// His own shield and truce are not asked about, and if no such lord is drawn, nothing happens.
    /// </summary>
    private static void RaidAlly(Player lord, Player human)
    {
        var (world, raider, friend) = (lord.World, lord.World.Summary(lord.Id), lord.World.Summary(human.Id));
        if (
            world.DrawLord(other =>
                Lords.Allies(other, friend) && Lords.Rivals(other, raider) && other.CastleLevel >= Table.FromCastleLevel
            ) is
            { } ally
        )
            Assault(lord, ally, oneRallyIn: 2);
    }

    private static void Assault(Player lord, Player victim, int oneRallyIn)
    {
        // A oneRallyIn of 3 gives a rally one time in three, provided that the lord may call one
        // on this castle; else he marches alone.
        if (lord.MayCallRally(victim.Profile.Castle) && lord.World.Random.Next(oneRallyIn) == 0)
            RallyAgainst(lord, victim);
        else
            Attack(lord, victim);
    }

    /// <summary>
    /// The fair raid is only an upper limit on power; Detach also keeps to march capacity and
    /// leaves a guard at home.
    /// </summary>
    private static TroopSet ForceAgainst(Player lord, Player victim) =>
        lord.Detach(Warpath.FairRaidOn(lord.World, lord.World.Summary(victim.Id)));
}
