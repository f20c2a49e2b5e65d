/*
 * Works out a fight's whole result the moment it begins, then shows it one round per timer tick
 * until the rounds run out. Begin stores the fight and ties the marches to it by id, NextRound
 * shows a round and restarts the timer, and End takes the losses and hands the aftermath to the
 * errand. Retreat first replaces the result with a shorter one, then goes through End as well.
 * Ending and timer failure both pass through Disband, which removes the fight and frees its
 * marches before it lets the caller decide about the attackers.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

/// <summary>Begins fights, plays them out round by round, and takes their losses.</summary>
public sealed class Fighting : Area
{
    private const string TimerKind = "fight";

    private static TimeSpan RoundTime => TimeSpan.FromSeconds(MarchTable.Instance.RoundSeconds);

    public override void Register(Registry on)
    {
        on.WorldTimer(TimerKind, (world, timer) => NextRound(world, world.Find<Fight>(timer.Id)!));
        // This way out calls neither TakeLosses nor the errand: the marches are freed and the
        // attackers sent home.
        on.TimerFailed<World>(
            TimerKind,
            (world, timer) =>
                Disband(
                    world,
                    world.Find<Fight>(timer.Id)!,
                    attackers => attackers.ForEach(attacker => attacker.GoHome())
                )
        );
        on.CellContent(
            "fights",
            (view, cell) =>
                view
                    .World.PeekAll<Fight>()
                    .Where(fight => fight.Site.Tile.Cell == cell)
                    .Select(fight => FightNews.Describe(view.World, fight, round: null))
        );
    }

    /// <summary>
    /// Gives null when no fight is on the tile, which Muster.Raise takes as leave to send a march
    /// from the castle.
    /// </summary>
    public static Fight? At(World world, Tile tile) => world.PeekAll<Fight>().Find(fight => fight.Site.Tile == tile);

    /// <summary>Sets a march, and whoever follows it, upon its target. Its errand concludes the fight.</summary>
    /// <param name="defenderId">The id of the target's record on the map.</param>
    /// <param name="guard">Troops that are no march: a castle's own, or a monster's.</param>
    public static void Begin(
        Expedition attacker,
        BattleTarget target,
        long defenderId,
        List<Expedition> defenders,
        Fighter? guard = null
    )
    {
        // The seed is kept in the fight because Retreat needs it to fight the same battle again.
        var (world, party, seed) = (attacker.World, attacker.Party, attacker.World.Random.NextInt64());
        var host = world.FindPlayer(guard?.PlayerId ?? 0);
        // The guard goes before the marches in the list of defenders. TakeLosses depends on that
        // order to match each outcome to its march.
        var fight = new Fight(
            world.NextId(),
            attacker.Site!,
            attacker.March.Type,
            defenderId,
            IdsOf(party),
            IdsOf(defenders),
            seed
        )
        {
            Result = Battle.Fight(
                party.ConvertAll(member => member.AsFighter()),
                [.. guard is null ? (Fighter[])[] : [guard], .. defenders.Select(AsDefender)],
                target,
                seed,
                isRally: attacker.March.Type == MarchType.Rally
            ),
        };
        // StaminaPaid is given back only when an errand ends without a fight, so it drops to 0
        // here.
        foreach (var member in party.Concat(defenders))
            (member.March.FightId, member.March.StaminaPaid) = (fight.Id, 0);
        // Must follow the loop above, since IsInBattle reads FightId.
        MarchNews.TellOfBattle(attacker);
        world.Set(fight, fight.Id);
        world.Timers.Start(TimerKind, RoundTime, id: fight.Id);
        FightNews.Publish(world, fight, round: null);

        // With a host whose own troops stand guard, the marches beside them fight as his guests;
        // without one they fight as themselves.
        Fighter AsDefender(Expedition defender) =>
            host is null ? defender.AsFighter() : Fighters.AsGuest(defender, host);
    }

    /// <summary>The attackers break off, and only the rounds shown so far count.</summary>
    public static void Retreat(World world, long id)
    {
        var fight = world.Find<Fight>(id)!;
        var (whole, isRally) = (fight.Result, fight.Type == MarchType.Rally);
        // Fought again from the fighters and the seed of the first result, but limited to
        // RoundsShown. If 3 of 8 rounds have been shown, End takes the losses of those 3 and not
        // of all 8.
        fight.Result = Battle.Fight(
            FightersOf(whole.Attacker),
            FightersOf(whole.Defender),
            whole.Target,
            fight.Seed,
            isRally,
            fight.RoundsShown
        );
        End(world, id);
    }

    public static void End(World world, long id)
    {
        var fight = world.Find<Fight>(id)!;
        // Published while the fight is still stored, as Disband removes it.
        FightNews.Publish(world, fight, round: null, isOver: true);
        Disband(
            world,
            fight,
            attackers =>
            {
                var aftermath = new Aftermath(world, fight, attackers, Open(world, fight.Defenders));
                // Losses come off before Conclude, so the errand works with the troops that are
                // left.
                TakeLosses(aftermath);
                world.Loop.Registry.FindErrand(fight.Type, fight.Site.Kind, fight.Site.Tile)!.Conclude(aftermath);
            }
        );
    }

    /// <summary>For whom the fights that are still shown will need beds.</summary>
    internal static long WoundedToCome(Player player) =>
        (
            from fight in player.World.PeekAll<Fight>()
            where !fight.Site.Tile.IsInArena
            from member in fight.Result.Attacker.Members.Concat(fight.Result.Defender.Members)
            where member.Fighter.PlayerId == player.Id
            select member.Wounded.Total
        ).Sum();

    private static List<long> IdsOf(List<Expedition> side) => side.ConvertAll(member => member.March.Id);

    private static List<Fighter> FightersOf(SideResult side) => side.Members.ConvertAll(member => member.Fighter);

    /// <summary>
    /// Keeps the order of the ids, which TakeLosses needs to pair marches with outcomes. Each id
    /// must still belong to a stored march.
    /// </summary>
    private static List<Expedition> Open(World world, List<long> ids) =>
        ids.ConvertAll(id => new Expedition(world, world.Find<March>(id)!));

    private static void NextRound(World world, Fight fight)
    {
        // The end comes one tick after the last round. With 3 rounds, ticks one to three show them
        // and the fourth ends the fight, so the last one also stays up for a full RoundTime.
        if (fight.RoundsShown == fight.Result.Rounds.Count)
        {
            End(world, fight.Id);
            return;
        }
        FightNews.Publish(world, fight, fight.Result.Rounds[fight.RoundsShown++]);
        world.Timers.Start(TimerKind, RoundTime, id: fight.Id);
    }

    /// <summary>Lets all go.</summary>
    /// <param name="conclude">Says what becomes of the attackers.</param>
    private static void Disband(World world, Fight fight, Action<List<Expedition>> conclude)
    {
        var attackers = Open(world, fight.Attackers);
        // Read before FightId is cleared below, after which IsInBattle is false.
        var hadArmy = attackers[0].March.IsInBattle;
        world.Remove<Fight>(fight.Id);
        // A retreat comes between two ticks, while a timer for the removed fight is still running.
        world.Timers.Cancel(TimerKind, fight.Id);
        // A march can't leave while FightId is set, so this has to come before conclude, which may
        // send it home.
        Open(world, [.. fight.Attackers, .. fight.Defenders]).ForEach(member => member.March.FightId = null);
        conclude(attackers);
        if (hadArmy)
            MarchNews.TellOfBattlesEnd(attackers[0]);
    }

    private static void TakeLosses(Aftermath aftermath)
    {
        var (world, result) = (aftermath.World, aftermath.Result);
        // Members without a march: 1 if Begin was given a guard, otherwise 0. A guard and two
        // marches make 3 - 2 = 1, and Skip(1) below then starts at the first march's outcome.
        var guards = result.Defender.Members.Count - aftermath.Defenders.Count;
        if (guards > 0)
            world.FindPlayer(result.Defender.Head.Fighter.PlayerId)?.TroopsInCastle().Take(result.Defender.Head.Lost);
        foreach (var (attacker, outcome) in aftermath.Attackers.Zip(result.Attacker.Members))
            attacker.March.Troops.Take(outcome.Lost);
        foreach (var (defender, outcome) in aftermath.Defenders.Zip(result.Defender.Members.Skip(guards)))
            defender.Change(() => defender.March.Troops.Take(outcome.Lost));
        // WoundedToCome leaves out arena fights by the same test, so the two must change together.
        if (!aftermath.Fight.Site.Tile.IsInArena)
            result.Settle(world);
        Credit(aftermath, result.Attacker, Winner.Attacker);
        Credit(aftermath, result.Defender, Winner.Defender);
    }

    private static void Credit(Aftermath aftermath, SideResult side, Winner role)
    {
        var result = aftermath.Result;
        foreach (var member in side.Members)
        {
            // Fighters that belong to no player, such as monsters, earn nothing and are told
            // nothing.
            if (aftermath.World.FindPlayer(member.Fighter.PlayerId) is not { } player)
                continue;
            // Kept in the aftermath for the errand, whose Conclude runs after this.
            aftermath.XpEarned[player.Id] = Fighters.Reward(player, member.Fighter.Leader, member.Xp);
            player.Push("onFinishAttack", FightNews.Outcome(result));
            player.Raise(
                new BattleFought(
                    result,
                    member,
                    aftermath.Fight.Site.Tile,
                    role == Winner.Attacker,
                    result.Winner == role
                )
            );
        }
    }
}
