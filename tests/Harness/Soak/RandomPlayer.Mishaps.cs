using Zund.LocalServer;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;

namespace Zund.Harness;

// What happens to the player: time passes, gifts arrive, the link lags and breaks.
internal sealed partial class RandomPlayer
{
    private static readonly TimeSpan LongestLag = TimeSpan.FromSeconds(3);

    private DateTimeOffset _lagEnds;
    private DateTimeOffset? _outageEnds;
    private bool _isServerStopped;

    /// <summary>While a cut waits for a request: how many had arrived before.</summary>
    private int? _requestsBeforeCut;

    /// <summary>Names a mishap as it strikes.</summary>
    public event Action<string>? Suffering;

    /// <summary>Something is about to happen that may make the client log in again.</summary>
    public event Action? RiskingLogIn;

    public bool HasGoodLink =>
        Play.HasLink && !Stage.IsPaused && _outageEnds == null && _requestsBeforeCut == null && !Server.Lags;

    private GameServer Server => _game.Server;

    /// <summary>There and back, in seconds; now and then all stands still.</summary>
    private double LatencyOfBadLink =>
        _random.NextDouble() < 0.03 ? 3 + 4 * _random.NextDouble() : 0.2 + _random.NextDouble();

    private DateTimeOffset Now => _game.Time.GetUtcNow();

    /// <summary>Ends every mishap, so that the game can recover.</summary>
    public void MendLink()
    {
        if (_isServerStopped)
            Server.Restart();
        (_outageEnds, _requestsBeforeCut, _isServerStopped) = (null, null, false);
        _lagEnds = Now;
        (Server.Lags, Server.Intercept, _game.IsOnline) = (false, null, true);
    }

    private void CutIfDue()
    {
        if (_requestsBeforeCut < _game.RequestCount)
            OneOf<Action>(CutLink, CutLink, RestartServer)();
    }

    private void TendLink()
    {
        if (Now >= _outageEnds)
        {
            Note("the link is back");
            MendLink();
        }
        else if (Now >= _lagEnds)
        {
            Server.Lags = false;
            // What was held has left, and the next answers are late again.
            if (_hasBadLink)
                (_lagEnds, Server.Lags) = (Now.AddSeconds(LatencyOfBadLink), true);
        }
    }

    private void SufferMishap()
    {
        // Comparing takes a good link, and some mishaps should meet replies that are still on their way.
        if (Chance(0.7))
            EndLag();
        RiskingLogIn?.Invoke();
        OneOf<Action>(
            Minimise,
            Minimise,
            CutLink,
            RestartServer,
            CutLinkInNextRequest,
            CutLinkInNextRequest,
            LoseNetworkOrBeKicked
        )();
    }

    /// <summary>All that is held leaves. On a bad link, what comes after this move is late again.</summary>
    private void EndLag() => (_lagEnds, Server.Lags) = (Now, false);

    private void Lag()
    {
        if (Server.Lags)
            return;
        _lagEnds = Now + LongestLag * _random.NextDouble();
        Note($"replies are held for {(_lagEnds - Now).TotalSeconds:0.0} s");
        Suffering?.Invoke("lags");
        Server.Lags = true;
    }

    private void CutLink()
    {
        Note("the link is cut");
        Suffering?.Invoke("cut links");
        Server.Stop();
        (_isServerStopped, _requestsBeforeCut) = (true, null);
        _outageEnds = Now.AddSeconds(OneOf(0, 0, 1, 3, 8, 25));
    }

    private void RestartServer()
    {
        CutLink();
        Note("the server starts anew from its save");
        Suffering?.Invoke("server restarts");
        Server.Reboot();
    }

    private void CutLinkInNextRequest()
    {
        if (_outageEnds != null || _requestsBeforeCut != null)
            return;
        var isCarriedOut = Chance(0.6);
        Note($"the next request is {(isCarriedOut ? "carried out, but its reply is lost" : "lost")}");
        _requestsBeforeCut = _game.RequestCount;
        if (!isCarriedOut)
            Server.Intercept = (_, _) => new Reply(Reply.Failure);
    }

    private void LoseNetworkOrBeKicked()
    {
        if (Chance(0.5))
        {
            Note("the server kicks the player");
            Server.Kick();
            return;
        }
        Note("the network goes");
        _game.IsOnline = false;
        CutLink();
    }

    private TimeSpan SomeTime() => TimeSpan.FromSeconds(OneOf(5, 30, 300, 300, 3600, 100_000) * _random.NextDouble());

    private void JumpClock()
    {
        var time = SomeTime();
        Note($"the clock jumps by {time:g}");
        // A reply that is held over the jump would be hours late, which no link is.
        EndLag();
        RiskingLogIn?.Invoke();
        Suffering?.Invoke("clock jumps");
        _game.Frames(2).Jump(time);
    }

    private void Minimise()
    {
        var time = SomeTime();
        Note($"the window is minimised for {time:g}");
        EndLag();
        _game.Minimise(time);
    }

    /// <summary>Leads to the dialogs about too little gold.</summary>
    private void GoBroke()
    {
        if (!Chance(0.3))
            return;
        Note("the server takes all gold");
        Server.With(player => player.Wallet.SpendGold(player.Wallet.Gold));
    }

    /// <summary>Keeps the player able to afford things, and brings every kind of item into play.</summary>
    private void ReceiveGift()
    {
        var items = Game.Instance.Items.Catalogue.GroupBy(item => item.GetType()).ToArray();
        var (item, resource) = (OneOf([.. OneOf(items)]).IntegerId, OneOf(Enum.GetValues<ResourceType>()));
        var amount = OneOf(1, 3, 40);
        Note($"the server gives {amount} of item {item}, some gold and {resource}, and wounds some troops");
        Server.With(player =>
        {
            player.Get<Inventory>().Give(item, amount);
            player.Wallet.AddGold(amount * 100);
            player.Wallet.Add(resource, amount * 1000);
            player.Get<Army>().Wounded.Add(TroopTable.Of(1, TroopType.Infantry), amount);
        });
    }
}
