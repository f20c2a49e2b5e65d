/*
 * Lets a player enter another's code once, and then pays both of them for each castle level in the
 * table that the newcomer reaches. SetReferrer and the timer's Welcome both go through Refer,
 * which records the pair on both sides and calls Reward. Reward runs again whenever a building is
 * finished, and for referred lords when their referrer logs in; RewardedLevel keeps it from paying
 * a level twice. Invited friends are played by lords, whom AwaitGuests brings in one at a time.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Items;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Accounts;

/// <summary>Referral codes, and the rewards that follow the castle of a player who has entered one.</summary>
public sealed class ReferralsArea : Area
{
    public sealed class Referrals
    {
        /// <summary>
        /// Null until a code was entered or a lord was taken as a guest; once set, Objection
        /// refuses another.
        /// </summary>
        public int? ReferrerId { get; set; }

        /// <summary>The castle level up to which this player and his referrer have been rewarded.</summary>
        public int RewardedLevel { get; set; }
        public List<int> Referred { get; init; } = [];

        /// <summary>How many of them have followed an invitation.</summary>
        public int Guests { get; set; }
    }

    private const string Guest = "invitedFriend";
    private const int InvitationsForAGuest = 2;
    /// <summary>
    /// Must keep 32 characters, as CodeOf picks one with five bits. Another order would change the
    /// codes players have already passed on.
    /// </summary>
    private const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    private static ReferralTable Table => ReferralTable.Instance;

    /// <summary>Six letters of five bits each. The factor is odd, so no two ids share a code.</summary>
    public static string CodeOf(int playerId)
    {
        // The lowest five bits give the first letter: id 1 yields the indices 21, 30, 8, 23, 22,
        // 23 and so "X8JZYZ". Only the lower 30 bits are used, so codes are distinct for ids below
        // 2^30.
        var bits = unchecked((uint)playerId * 0x2F6B_A3D5);
        return string.Concat(Enumerable.Range(0, 6).Select(place => Letters[(int)(bits >> 5 * place) & 31]));
    }

    public override void Register(Registry on)
    {
        on.Route("city.facebookHandler.setReferrer", SetReferrer);
        on.Route("city.facebookHandler.getReferrals", ListReferrals);
        on.Event<BuildingFinished>((player, _) => Reward(player));
        on.Timer(Guest, finished: (player, _) => Welcome(player));
    }

    public override void Configure(JsonObject config) => config.Merge(new { referralRewards = Table.Rewards });

    // A lord's castle grows unseen.
    public override void LoggedIn(Player player)
    {
        foreach (var id in ReferredBy(player.World, player.Id).Where(player.World.IsLord))
            Reward(player.World.GetPlayer(id));
        AwaitGuests(player);
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        state["referralCode"] = CodeOf(player.Id);
        if (player.Find<Referrals>()?.ReferrerId is { } id)
            state["referrer"] = Describe(player.World, id);
    }

    /// <summary>Of the friends whom a player invites some follow, one after another.</summary>
    internal static void AwaitGuests(Player player)
    {
        var invited = player.Find<FriendsArea.Invitations>()?.Tokens.Count ?? 0;
        var guests = player.Find<Referrals>()?.Guests ?? 0;
        // The division rounds down: five invitations bring two guests, a single one none. One
        // timer runs at a time, for 4 to 27 whole hours, since the upper bound is exclusive.
        if (guests < invited / InvitationsForAGuest && player.Timers.Find(Guest) is null)
            player.Timers.Start(Guest, TimeSpan.FromHours(player.World.Random.Next(4, 28)));
    }

    // The least of the lords passes for a newcomer.
    private static void Welcome(Player player)
    {
        var (world, host) = (player.World, player.World.Summary(player.Id));
        var newcomer = world
            .Lords.Where(lord => Lords.Countrymen(lord, host))
            .Where(lord => world.PeekPlayer<Referrals>(lord.Id)?.ReferrerId is null)
            .MinBy(lord => lord.CastleLevel);
        // No new timer is started here; the next log-in tries again through AwaitGuests.
        if (newcomer is null || ReferredBy(world, player.Id).Count >= Table.MostReferrals)
            return;
        Refer(player, world.GetPlayer(newcomer.Id));
        player.Get<Referrals>().Guests++;
        AwaitGuests(player);
    }

    private static List<int> ReferredBy(World world, int id) => world.PeekPlayer<Referrals>(id)?.Referred ?? [];

    private static JsonNode Describe(World world, int id)
    {
        var player = world.Summary(id);
        return Wire.ToJson(
            new
            {
                id,
                player.Name,
                allianceAcronym = world.Peek<Alliance>(player.AllianceId)?.Acronym,
                player.CastleLevel,
                castle = new { level = player.CastleLevel },
            }
        );
    }

    private static object ListReferrals(Request request) =>
        new { referrals = ReferredBy(request.World, request.PlayerId).ConvertAll(id => Describe(request.World, id)) };

    private static Reply SetReferrer(Request request)
    {
        var code = request.Text("referralCode").Trim().ToUpperInvariant();
        // A code cannot be turned back into an id, so each player's code is computed and compared.
        // No match gives 0, which Objection reports as unknown.
        var referrerId = request.World.PlayerIds.FirstOrDefault(id => CodeOf(id) == code);
        if (Objection(request.Player, referrerId) is { } errorMessage)
            return new Reply(Reply.Failure, new { msg = new { errorMessage } });
        Refer(request.World.GetPlayer(referrerId), request.Player);
        return new Reply(Reply.Success);
    }

    /// <summary>
    /// The first objection that applies is told. Two players cannot refer each other, and a full
    /// referrer takes nobody else.
    /// </summary>
    private static string? Objection(Player player, int referrerId) =>
        referrerId == 0 ? "unknown code"
        : referrerId == player.Id ? "User cannot refer himself"
        : player.Find<Referrals>()?.ReferrerId != null ? "already referred"
        : ReferredBy(player.World, player.Id).Contains(referrerId) ? "referred by this user"
        : ReferredBy(player.World, referrerId).Count >= Table.MostReferrals ? "max number of referrals reached"
        : null;

    private static void Refer(Player referrer, Player newcomer)
    {
        // Reward does nothing without a ReferrerId, so this comes first. It then pays at once for
        // the levels the newcomer's castle already has.
        newcomer.Get<Referrals>().ReferrerId = referrer.Id;
        referrer.Get<Referrals>().Referred.Add(newcomer.Id);
        Reward(newcomer);
    }

    private static void Reward(Player newcomer)
    {
        if (newcomer.Find<Referrals>() is not { ReferrerId: { } referrerId } referrals)
            return;
        var castleLevel = newcomer.Get<Town>().CastleLevel;
        foreach (var (level, reward) in Table.Rewards)
        {
            // With RewardedLevel 5 and a castle of level 10, the table's entries from 6 to 10 are
            // paid, in rising order as the dictionary is sorted.
            if (level <= referrals.RewardedLevel || level > castleLevel)
                continue;
            // Raised before the grants, so that a Reward set off by them would not pay this level
            // again.
            referrals.RewardedLevel = level;
            var referrer = newcomer.World.GetPlayer(referrerId);
            var report = new
            {
                senderId = referrerId,
                senderName = referrer.Profile.Name,
                receiverId = newcomer.Id,
                receiverName = newcomer.Profile.Name,
                castleLevel = level,
                reward.Gold,
                reward.Items,
            };
            Grant(newcomer, reward, report);
            Grant(referrer, reward, report);
        }
    }

    private static void Grant(Player player, ReferralTable.Reward reward, object report)
    {
        player.FileReport("acceptedInvite", report);
        // A reward without items gives only gold. An item listed twice in one reward would make
        // ToDictionary throw.
        player.Award(
            (reward.Items ?? []).ToDictionary(prize => Fields.ToInt(prize.Id), prize => prize.Amount),
            reward.Gold
        );
    }
}
