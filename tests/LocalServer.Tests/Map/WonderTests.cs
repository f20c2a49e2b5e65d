/*
 * Plays out the life of wonders on the map: sealed, won, protected, reopened, lost, and the crown
 * that goes with the throne. A test has its own TestGame, since xunit builds the class anew for
 * each test and disposes it afterwards. Orders go in through Ask or Refused, or straight to a
 * player or lord through With, and Wait moves the game clock on. The outcome is then read back
 * through At, Titled, Reports and Attack, so the order of seizing, waiting and reading matters.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;
using Zund.LocalServer.Royale;
using Zund.LocalServer.Wonders;

namespace Zund.LocalServer.Tests;

public sealed class WonderTests : IDisposable
{
    private const string Start = "city.cityHandler.startMarch";
    private const string Assign = "city.wonderHandler.assignTitle";

    private static readonly Tile Throne = Kingdom.Home.Centre;
    private static readonly Tile Camp = Land.WondersOf(Kingdom.Home).First(wonder => wonder.Type == 2).Tile;

    private readonly TestGame _game = new(Seed.Maxed, WorldSize.Few);

    /// <summary>
    /// Worked out anew at each read, so a test that compares must keep the earlier value in a
    /// variable first.
    /// </summary>
    private float Attack => _game.With(player => player.EffectiveBonus(BonusType.TroopAttack));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_wonder_is_sealed_then_won_then_protected_then_open_again()
    {
        // The same order is refused now and served 61 minutes later, which shows that the seal
        // lifts with time alone.
        Assert.Equal("ServerTargetIsShielded", _game.Refused(Start, Order(MarchType.Attack, Camp, 20_000)));
        _game.Wait(TimeSpan.FromMinutes(61));
        var attack = Attack;

        _game.Ask(Start, Order(MarchType.Attack, Camp, 20_000));
        _game.Wait(TimeSpan.FromMinutes(10));

        // Ten minutes after the order the wonder is held but not yet protected, and its bonus of 5
        // already counts. Protection shows at 40 minutes and is gone 12 hours later.
        Assert.Equal((1, false, attack + 5), (At(Camp).HolderId, At(Camp).IsProtected, Attack));
        Assert.Single(Reports("firstOccupationReward"));
        // The victorious army still stands in the wonder, so even one more soldier is refused.
        Assert.Equal(Reinforcing.AlreadyThere, _game.Refused(Start, Order(MarchType.Reinforce, Camp, 1)));
        _game.Wait(TimeSpan.FromMinutes(30));
        Assert.True(At(Camp).IsProtected);
        _game.Wait(TimeSpan.FromHours(12));
        // A null ChangesAt means no further change is due: the wonder stays open until somebody
        // takes it.
        Assert.Equal((1, false, null), (At(Camp).HolderId, At(Camp).IsProtected, At(Camp).ChangesAt));
    }

    [Fact]
    public void The_caller_of_a_rally_has_the_first_claim_to_a_place()
    {
        _game.Wait(TimeSpan.FromMinutes(61));
        _game.With(player => player.CallRally(Camp, player.Detach(count: 1000)));
        _game.Lord("Brenna").JoinsRally();
        // Together they are more than the wonder holds, and no march is that large.
        _game.With(player =>
        {
            // The troops are added to marches already under way, after the ally has joined, so
            // sending limits do not come into it.
            foreach (var march in player.World.FindAll<March>())
                march.Troops.Add(TroopTable.Of(4, TroopType.Infantry), 250_000);
        });
        _game.Wait(TimeSpan.FromMinutes(20));

        // The comparison is with the whole list, so the ally's march must be missing as well as
        // the caller's present.
        Assert.Equal([1], _game.With(player => player.World.Holders(Camp).ConvertAll(march => march.OwnerId)));
    }

    [Fact]
    public void A_lord_takes_an_empty_wonder_and_its_bonuses_go_with_it()
    {
        // Read before the wonder is seized, so that equality at the end proves the bonus left with
        // it.
        var attack = Attack;
        _game.With(player => player.SeizeWonder(Camp));
        var rival = _game.Lord("Morgause");

        rival.Does("seizeWonder");
        _game.Wait(TimeSpan.FromMinutes(50));

        Assert.Equal((rival.Summary.Id, true, attack), (At(Camp).HolderId, At(Camp).IsProtected, Attack));
        // The rival holds the wonder through HolderId alone; no march of his stands there.
        Assert.Empty(_game.With(player => player.World.Holders(Camp)));
    }

    [Fact]
    public void Only_an_open_wonder_of_others_is_scouted()
    {
        // Scouts take no troops along, hence the count of 0. The one order meets three answers as
        // the wonder changes hands: sealed, own, and held by a rival.
        var order = Order(MarchType.Scout, Camp, 0);
        Assert.Equal("ServerTargetIsShielded", _game.Refused(Start, order));
        _game.With(player => player.SeizeWonder(Camp));
        Assert.Equal("ServerTargetIsAlly", _game.Refused(Start, order));
        _game.Lord("Morgause").With(lord => lord.SeizeWonder(Camp));
        var silver = _game.With(player => player.Wallet.Amount(ResourceType.Silver));

        _game.Ask(Start, order);
        // Silver is unchanged straight after the order, so scouting a wonder costs none, unlike
        // scouting a castle.
        Assert.Equal(silver, _game.With(player => player.Wallet.Amount(ResourceType.Silver)));
        _game.Wait(TimeSpan.FromMinutes(10));

        var defender = Reports("scout").Single().Details["defender"]!;
        Assert.Equal(3000, (int)defender["reinforcements"]!["count"]!["total"]!);
    }

    [Fact]
    public void Only_the_king_grants_titles_and_they_end_with_his_reign()
    {
        var (aldric, brenna) = (_game.Lord("Aldric").Summary.Id, _game.Lord("Brenna").Summary.Id);
        Assert.Equal("ServerNotTheKing", _game.Refused(Assign, Title(aldric, 2)));
        _game.With(player => player.SeizeWonder(Throne));

        _game.Ask(Assign, Title(aldric, 2));

        // Aldric has title 2 by now and player 1 is king, so the list tries a title already given,
        // a lord who already has one and the king himself, among others.
        Assert.All(
            [Title(brenna, 1), Title(brenna, 2), Title(brenna, 18), Title(aldric, 3), Title(1, 3), Title(999, 3)],
            bad => _game.Refused(Assign, bad)
        );
        // The order counts too: the king comes first, then the lord he named.
        Assert.Equal([1, aldric], Titled());
        // A new king clears the old court, so Aldric's title goes although nobody took it from
        // him.
        _game.Lord("Morgause").With(lord => lord.SeizeWonder(Throne));
        Assert.Equal([_game.Lord("Morgause").Summary.Id], Titled());
        Assert.Null(_game.LastPush("onRefreshUser")["titles"]);

        _game.Lord("Aldric").Does("grantTitle");
        Assert.Equal(2, Titled().Count);
        _game.Wait(TimeSpan.FromHours(25));
        // The title granted under the new king has lapsed after 25 hours, while the king remains.
        Assert.Single(Titled());
    }

    [Fact]
    public void The_king_has_the_tax_but_may_not_leave_and_if_he_is_put_out_the_crown_stays_behind()
    {
        _game.With(player => player.SeizeWonder(Throne));

        _game.Server.InWorld(world => world.Raise(new KingsTaxLevied(1, new() { [ResourceType.Iron] = 70 })));

        Assert.Equal(70, (int)Reports("kingTax").Single().Details["resources"]!["3"]!);
        // The event carries its own answer: whoever handles it writes the Objection, which is read
        // after Raise returns.
        var leave = new LeaveRequested();
        _game.With(player => player.Raise(leave));
        Assert.Equal(LeaveRequested.IsKing, leave.Objection);
        // Leave is called directly here and goes through in spite of the objection, which stands
        // for being put out. The crown passes to Brenna, an ally.
        _game.With(player => player.Leave());
        Assert.Equal([_game.Lord("Brenna").Summary.Id], Titled());
    }

    [Fact]
    public void What_is_held_abroad_goes_back_to_its_guards_once_the_castle_is_home_again()
    {
        var throne = Kingdom.Neighbour.Centre;
        _game.With(player =>
        {
            player.SeizeWonder(Camp);
            KingdomPass.Grant(player, TimeSpan.FromHours(1));
            // The castle must stand in the neighbouring kingdom before its throne is seized, and
            // the pass that allows this runs for one hour.
            CastleDefenceArea.Move(player, player.World.Land.PlaceForNewcomer(Kingdom.Neighbour));
        });
        _game.With(player => player.SeizeWonder(throne));
        _game
            .Lord("Brenna")
            .With(ally =>
            {
                CastleDefenceArea.Move(ally, throne.Around(20).First(ally.World.Land.IsFree));
                ally.SendMarch(MarchType.Reinforce, throne, ally.Detach(count: 100));
            });
        _game.Wait(TimeSpan.FromMinutes(20));
        Assert.Equal((1, 1, 1), (At(throne).HolderId, At(Camp).HolderId, Garrisons()));

        // From a match in the arena he comes back there.
        _game.With(player =>
        {
            // Contender is set before the move to the arena and removed only after the move back,
            // so both moves happen while it is there. The throne must survive them.
            player.Set(new Contender { Home = player.Profile.Castle });
            CastleDefenceArea.Move(player, Kingdom.Arena.Centre);
        });
        Assert.Equal(1, At(throne).HolderId);
        _game.With(player =>
        {
            CastleDefenceArea.Move(player, player.Get<Contender>().Home);
            player.Remove<Contender>();
        });

        // With the 20 minutes before, this makes 61, just past the one-hour pass. The throne
        // abroad is lost with its garrison, but Camp lies in the home kingdom and is kept.
        _game.Wait(TimeSpan.FromMinutes(41));

        Assert.Equal((0, 0, 1), (At(throne).HolderId, At(throne).AllianceId, At(Camp).HolderId));
        Assert.Equal(0, Garrisons());
        Assert.Null(_game.LastPush("onRefreshUser")["titles"]);
        Assert.False(_game.With(player => player.IsKing()));

        int Garrisons() => _game.With(player => player.World.Holders(throne).Count);
    }

    [Fact]
    public void In_a_full_world_a_lord_is_king_from_the_start()
    {
        using var game = new TestGame(Seed.New, WorldSize.Full);

        Assert.True(game.With(player => player.World.IsLord(player.World.HolderOfTitle(1, Court.King))));
    }

    private static object Title(int userId, int titleId) =>
        new
        {
            kingdomId = 1,
            userId,
            titleId,
        };

    /// <summary>
    /// A count of 0 is used for scouting. Troops are tier 3 cavalry in the wire form that a client
    /// would send.
    /// </summary>
    private static object Order(MarchType type, Tile target, int count)
    {
        TroopSet troops = [];
        troops.Add(TroopTable.Of(3, TroopType.Cavalry), count);
        return new
        {
            type = (int)type,
            finishCoordinateX = target.X,
            finishCoordinateY = target.Y,
            troops = Wire.ToJson(troops),
        };
    }

    private Wonder At(Tile tile) => _game.With(player => player.World.WonderAt(tile));

    /// <summary>
    /// Asks the server as a client would and keeps its order, so callers can compare the sequence
    /// of holders.
    /// </summary>
    private List<int> Titled() =>
        [
            .. _game.Ask("city.wonderHandler.getTitles", new { kingdomId = "1" })["titles"]!
                .AsArray()
                .Select(title => (int)title!["userId"]!),
        ];

    private List<Report> Reports(string type) =>
        _game.With(player => player.PeekAll<Report>().FindAll(report => report.Type == type));
}
