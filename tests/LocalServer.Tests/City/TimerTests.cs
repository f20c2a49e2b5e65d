/*
 * Checks when timers ring, and what becomes of them when the game is closed, the disk fails or
 * their handler throws. BellArea registers two timers that share the handler Ring, and only
 * paidBell has an answer to failure. Tests cause trouble through Trouble or DiskFails, move the
 * clock, and read from HoursRung which rings were kept.
 */
namespace Zund.LocalServer.Tests;

public sealed class TimerTests : IDisposable
{
    private sealed class BellArea : Area
    {
        public sealed class Bell
        {
            public List<DateTimeOffset> RungAt { get; init; } = [];
        }

        /// <summary>
        /// What Ring throws after doing its work; null lets the ring succeed.
        /// </summary>
        public Exception? Trouble { get; set; }

        public override void Register(Registry on)
        {
            on.Timer("bell", Ring);
            on.Timer("paidBell", Ring);
            on.TimerFailed<Player>("paidBell", (player, _) => player.Wallet.AddGold(7));
            on.Route("tip", request => request.Player.Wallet.SpendGold(1));
        }

        private void Ring(Player player, GameTimer timer)
        {
            // The ring is noted and pushed before the throw, so the tests can see that a failed
            // handler leaves no entry behind.
            player.Get<Bell>().RungAt.Add(player.Now);
            player.Push("onRung");
            if (Trouble is not null)
                throw Trouble;
        }
    }

    private static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    private readonly TempFolder _folder = new();
    private readonly BellArea _area = new();
    private readonly TestGame _game;
    private readonly DateTimeOffset _start;

    public TimerTests()
    {
        _game = new(Seed.New, _folder.Path, _area);
        // Hour zero for HoursRung, taken before any test moves the clock.
        _start = _game.Clock.GetUtcNow();
    }

    private List<double> HoursRung =>
        _game.With(player => player.Get<BellArea.Bell>().RungAt).ConvertAll(at => (at - _start).TotalHours);

    public void Dispose()
    {
        // The game goes first, as it keeps its data in the folder that is removed next.
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_repeating_timer_takes_the_last_of_its_missed_turns_and_survives_a_refusal()
    {
        // The turns fall at hours 1, 3, 5 and so on. The game is closed from hour 1 to 100.5, so
        // of the missed turns only the last, 99, rings, after the single timer due at 50.
        _game.With(player => player.Timers.Repeat("bell", 2 * Hour, first: Hour));
        _game.With(player => player.Timers.Start("bell", 50 * Hour, id: 1));
        _game.Wait(Hour);
        _game.Reopen(closedFor: 99.5 * Hour);
        Assert.Equal([1, 50, 99], HoursRung);

        // The turn at hour 101 is refused and leaves no entry, but the timer goes on and rings at
        // 103.
        _area.Trouble = new Refusal("No");
        _game.Wait(Hour);
        _area.Trouble = null;
        _game.Wait(2 * Hour);
        Assert.Equal([1, 50, 99, 103], HoursRung);
    }

    [Fact]
    public void A_timer_that_cannot_be_saved_ends_once_the_disk_works_again()
    {
        _game.With(player => player.Timers.Start("bell", Hour));
        _game.Server.DiskFails = true;
        Assert.Equal("ServerCannotSave", _game.Refused("tip"));
        // The timer falls due at hour 1 and cannot be saved. Until the disk works, the client must
        // not hear of a ring.
        _game.Wait(2 * Hour);
        _game.Wait(Hour);
        Assert.DoesNotContain(_game.Client.Received, message => message.Route == "onRung");

        _game.Server.DiskFails = false;
        _game.Wait(TimeSpan.FromSeconds(5));
        Assert.Single(_game.Client.Received, message => message.Route == "onRung");
        // The handler sees the hour at which the timer was due, 1, although it ran more than three
        // hours after the start.
        Assert.Equal([1], HoursRung);
    }

    [Fact]
    public void A_timer_whose_handler_throws_is_paid_back_or_kept_until_it_works()
    {
        var gold = _game.With(player => player.Wallet.Gold);
        _game.With(player => player.Timers.Start("bell", Hour));
        _game.With(player => player.Timers.Start("paidBell", Hour));
        _area.Trouble = new InvalidOperationException();
        _game.Wait(Hour);
        _game.Reopen(Hour);
        // The paid timer ends with its 7 gold, given once even though the game is reopened. The
        // plain bell has no such answer and is kept for another try.
        Assert.Equal(gold + 7, _game.With(player => player.Wallet.Gold));
        Assert.Empty(HoursRung);

        _area.Trouble = null;
        _game.Wait(Hour);
        Assert.Single(HoursRung);
    }
}
