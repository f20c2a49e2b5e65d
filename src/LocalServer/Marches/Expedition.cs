using Zund.LocalServer.Items;
using Zund.LocalServer.Map;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

/// <summary>A march in one transaction, and all that can be done to it.</summary>
public sealed partial class Expedition(World world, March march)
{
    internal const string TimerKind = "march";

    // The client lets a march stand for a second before it moves.
    private const int ShortestSeconds = 2;

    public World World => world;
    public March March => march;
    public Player Owner => world.GetPlayer(march.OwnerId);

    /// <summary>What stands at its target now.</summary>
    public Site? Site => world.Land.At(march.Target);

    /// <summary>Itself, and in a rally the marches that follow it.</summary>
    public List<Expedition> Party =>
        [this, .. world.Open(world.AllMarches().Where(other => other.FollowsId == march.Id))];

    private int CastleOwnerId => Site is { Kind: SiteKind.Castle } castle ? castle.Type : 0;

    private Errand? Errand => world.Loop.Registry.FindErrand(march.Type, Site?.Kind, march.Target);

    /// <summary>Sends it on an errand from where it is. Refuses what the errand does not allow.</summary>
    public void Send(MarchType type, Tile target)
    {
        Require(
            !type.IsHomeward() && target != march.Leg.PlaceAt(world.Now)
                || type is MarchType.Explore or MarchType.RallyJoin
        );
        Require(target.KingdomId == Owner.Profile.KingdomId, "ServerOtherKingdom");
        Change(() =>
        {
            var place = LeaveErrand();
            (march.Type, march.Phase) = (type, MarchPhase.Moving);
            SetLeg(place, target);
            march.TargetPlayerId = CastleOwnerId;
            (Errand ?? throw Refuse("ServerNoSuchTarget")).Begin(this);
        });
        Owner.Raise(new MarchSent(march));
    }

    /// <summary>Turns it back, and with it whoever follows it. With nobody left standing it is home at once.</summary>
    public void GoHome()
    {
        if (march.Phase == MarchPhase.Home || march is { Phase: MarchPhase.Moving, IsOutbound: false })
            return;
        var (followers, home) = (Party[1..], Owner.Profile.Castle);
        followers.ForEach(follower => follower.GoHome());
        if (Place == home || (march.Type.HasTroops() && march.Troops.Total == 0))
        {
            ComeHome();
            return;
        }
        Change(() =>
        {
            var place = LeaveErrand();
            // What quickens an errand quickens the way back from it too.
            var time = RideBetween(place, home);
            (march.Type, march.Phase) = (march.Type.Homeward(), MarchPhase.Moving);
            SetLeg(place, home, time);
        });
    }

    /// <summary>Sends it home because nothing can come of its errand, and tells its owner.</summary>
    /// <param name="reason">A term.</param>
    public void TurnBack(string reason)
    {
        if (march.IsOutbound)
            Party.ForEach(member => MarchNews.TellWhyItTurns(member.Owner, reason));
        GoHome();
    }

    /// <summary>Has it stay where it is until it is sent on.</summary>
    /// <param name="until">When it goes home by itself, if ever.</param>
    public void Stay(MarchPhase phase, TimeSpan? until = null) =>
        Change(() =>
        {
            var place = Place;
            (march.Phase, march.FollowsId, march.IsHostile) = (
                phase,
                null,
                march.IsHostile && phase == MarchPhase.Rallied
            );
            march.Leg = new(place, place, world.Now, world.Now);
            world.Timers.Cancel(TimerKind, march.Id);
            if (until is { } time)
                world.Timers.Start(TimerKind, time, id: march.Id);
        });

    /// <summary>Takes that share off the time that is left.</summary>
    public void Hasten(double share)
    {
        Require(
            march is { Phase: MarchPhase.Moving, FightId: null } && march.Leg.EndsAt > world.Now,
            "ServerNothingToSpeedUp"
        );
        Change(() =>
        {
            LiftFog();
            SetLeg(Place, march.Target, (march.Leg.EndsAt - world.Now) * (1 - share));
        });
    }

    /// <summary>Makes a change, and tells its owner, those who watch the map and those whom it threatens.</summary>
    public void Change(Action change)
    {
        var (phase, leg, type) = (march.Phase, march.Leg, march.Type);
        change();
        march.UpdatedAt = world.Now > march.UpdatedAt ? world.Now : march.UpdatedAt.AddMilliseconds(1);
        MarchNews.Tell(this, phase, leg);
        Warnings.Update(world, march, leg.To);
        world.Raise(new MarchChanged(march, phase, leg.To, type));
    }

    /// <summary>Puts it home without the way there.</summary>
    public void ComeHome()
    {
        Party[1..].ForEach(follower => follower.GoHome());
        Change(() =>
        {
            LeaveErrand();
            march.Phase = MarchPhase.Home;
            Unload();
            Owner.Get<March.Roll>().Ids.Remove(march.Id);
            world.Timers.Cancel(TimerKind, march.Id);
            world.Remove<March>(march.Id);
        });
    }

    /// <summary>Sets out at the head of a rally. What was paid at the call stays paid.</summary>
    /// <param name="slowedBy">In percent.</param>
    internal void Lead(List<Expedition> followers, Tile target, double slowedBy) =>
        Change(() =>
        {
            followers.ForEach(follower => follower.March.FollowsId = march.Id);
            var seconds = Place.DistanceTo(target) / Speed * (1 + slowedBy / 100);
            march.Phase = MarchPhase.Moving;
            SetLeg(Place, target, TimeSpan.FromSeconds(Math.Max(ShortestSeconds, seconds)));
            march.TargetPlayerId = CastleOwnerId;
        });

    internal void ClearTrail(ClearedFog fog)
    {
        if (MindsFog)
            fog.ClearAlong(march.Leg.From, march.Leg.PlaceAt(world.Now));
    }

    internal void OnTimer()
    {
        // One that has to wait for its turn sees the place all the same.
        if (march.Phase == MarchPhase.Moving && MindsFog)
            FogArea.Uncover(Owner, march.Target.Cell);
        var isBusy = march.FightId != null || (march.IsOutbound && Fighting.At(world, march.Target) != null);
        if (isBusy)
            world.Timers.Start(TimerKind, TimeSpan.FromSeconds(1), id: march.Id);
        else if (march.Phase == MarchPhase.Moving)
            Arrive();
        else
            GoHome();
    }

    /// <summary>A follower is where its rally is.</summary>
    private Tile Place => (march.FollowsId is { } id ? world.Peek<March>(id) ?? march : march).Leg.PlaceAt(world.Now);

    private bool MindsFog => !Owner.IsLord && !march.Target.IsInArena;

    private void Arrive()
    {
        LiftFog();
        if (march.Type.IsHomeward())
            ComeHome();
        else if (Errand is { } errand && (CastleOwnerId == march.TargetPlayerId || march.Type == MarchType.Explore))
            errand.Arrive(this);
        else if (march.Type == MarchType.Gather)
            Gathering.TurnBack(this);
        else
            TurnBack("ServerNoSuchTarget");
    }

    /// <summary>Winds up what it was doing, and says where that has left it.</summary>
    private Tile LeaveErrand()
    {
        Require(march.FightId == null, "ServerMarchIsFighting");
        var place = Place;
        if (march.Phase == MarchPhase.Gathering)
            Gathering.Finish(this);
        if (march.Phase == MarchPhase.Moving)
            LiftFog();
        if (march.StaminaPaid > 0)
            RefundStamina();
        (march.IsHostile, march.FollowsId, march.TargetPlayerId) = (false, null, 0);
        return place;
    }

    private TimeSpan RideBetween(Tile from, Tile to) =>
        TimeSpan.FromSeconds(Math.Max(ShortestSeconds, from.DistanceTo(to) / Speed));

    private void SetLeg(Tile from, Tile to, TimeSpan? time = null)
    {
        var duration = TimeSpan.FromSeconds(Math.Max(1, Math.Ceiling((time ?? RideBetween(from, to)).TotalSeconds)));
        march.Leg = new(from, to, world.Now, world.Now + duration);
        world.Timers.Restart(TimerKind, duration, id: march.Id);
    }

    private void LiftFog()
    {
        if (MindsFog)
            ClearTrail(Owner.Get<ClearedFog>());
    }

    private void Unload()
    {
        Owner.TroopsInCastle().Add(march.Troops);
        Owner.Wallet.Add(march.Cargo);
        Owner.Wallet.AddGold(march.Gold);
        Owner.Get<Inventory>().Give(march.Items);
        SetLeaderStatus(Resting);
        if (march.Harvest is { } harvest && march.Troops.Total > 0)
            Gathering.Report(Owner, march, harvest.Field);
    }
}
