/*
 * Tests the route by which a client whose link broke sends an order again without having it
 * carried out twice. An order is known by the number of its link and its id on that link. Buying
 * one piece of food is the probe, as the inventory shows how often it was done.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Tests.Accounts;

public sealed class OrderTests : IDisposable
{
    private const string Repeat = "connector.orderHandler.repeat";
    private const string Buy = "city.storeItemsHandler.purchaseItem";
    private const int Food = 11;

    private readonly TempFolder _folder = new();
    private readonly TestGame _game;

    public OrderTests() => _game = new TestGame(Seed.Midgame, _folder.Path);

    private static object Purchase => new { id = $"{Food}", amount = "1" };
    private int Owned => _game.With(player => player.Get<Inventory>().Count(Food));

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnOrderThatIsRepeatedIsCarriedOutOnce(bool hasArrived)
    {
        // The link number is read before the new log in, as the order belongs to the old link. The
        // id 99 stands for a request that never arrived.
        var (before, link, id) = (Owned, _game.Client.LinkNumber, 99ul);
        // Sends the purchase on the old link and ignores the reply, as if it had been lost.
        if (hasArrived)
            id = _game.Client.Link.request(Buy, Wire.ToJson(Purchase), _ => { });
        var order = new
        {
            link,
            id,
            route = Buy,
            body = Purchase,
        };
        _game.LogInAgain();
        // Without route and body an unknown order cannot be carried out, so it is reported as
        // lost.
        if (!hasArrived)
            Assert.Equal("ServerOrderLost", _game.Refused(Repeat, new { link, id }));

        // If the purchase never arrived, the first round makes it. Later rounds must find it done,
        // also after Reopen, so the count stays at one more.
        for (var log = 0; log < 3; log++)
        {
            Assert.True((bool)_game.Client.Send(Repeat, order)["isDone"]!);
            Assert.Equal(before + 1, Owned);
            _game.Reopen(TimeSpan.FromSeconds(1));
        }
        // The same purchase sent as an ordinary request is a new order and counts again.
        _game.Ask(Buy, Purchase);
        Assert.Equal(before + 2, Owned);
    }

    [Fact]
    public void WhatChangesNothingOrIsRefusedIsNotDone()
    {
        var link = _game.Client.LinkNumber;
        // The id 7 can serve for all the calls, as none of them ends as done.
        JsonNode Again(string route, object body) =>
            _game.Client.Send(
                Repeat,
                new
                {
                    link,
                    id = 7,
                    route,
                    body,
                }
            );

        Assert.False((bool)Again("city.cityHandler.getInbox", new { })["isDone"]!);
        // Without gold the purchase fails, and the answer is then the plain refusal, with no
        // isDone in it.
        _game.With(player => player.Wallet.SpendGold(player.Wallet.Gold));
        Assert.Equal(
            (500, false),
            ((int)Again(Buy, Purchase)["code"]!, Again(Buy, Purchase).AsObject().ContainsKey("isDone"))
        );
        // Neither a repeat nor a log in may be wrapped in a repeat.
        Assert.Equal(500, (int)Again(Repeat, new { })["code"]!);
        Assert.Equal(500, (int)Again("connector.entryHandler.entry", new { newUid = "other" })["code"]!);
    }
}
