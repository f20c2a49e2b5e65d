/*
 * Checks that `WarmUp` throws nothing on a two-day-old maxed game whose disk is set to fail.
 */
namespace Zund.LocalServer.Tests;

public sealed class WarmUpTests
{
    [Fact]
    public void Warming_up_writes_nothing()
    {
        using var game = new TestGame(Seed.Maxed);
        game.Wait(TimeSpan.FromDays(2));
        game.Server.DiskFails = true;

        Assert.Null(Record.Exception(game.Server.WarmUp));
    }
}
