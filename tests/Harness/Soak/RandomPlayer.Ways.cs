using Zund.LocalServer;

namespace Zund.Harness;

// Known ways to screens that lie too deep for chance to come by often.
internal sealed partial class RandomPlayer
{
    private const int LooksPerStop = 10;
    private const int MostEscapes = 5;

    /// <summary>Takes the way that he has taken least, if he stands in the city with nothing open.</summary>
    private void TakeOneOf(params Action[] ways)
    {
        if (!IsInCity || GameManager.gameType != GameType.MainGame || GameManager.isArenaQueue || _game.Flow != null)
            return;
        TakeLeastTaken(ways);
    }

    private void TakeLeastTaken(params Action[] ways) =>
        _curiosity.Try(
            ways,
            way => way.Method.Name,
            way =>
            {
                Note($"set out to {way.Method.Name}");
                way();
                return true;
            }
        );

    /// <summary>Closes what is open, as far as Escape does.</summary>
    private void BackOut()
    {
        for (var press = 0; press < MostEscapes && ScreenList.Showing().Count > 0; press++)
        {
            Escape();
            _game.Frames(3, perSecond: 6);
        }
    }

    private void Linger(int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            _game.Frames(6, perSecond: 6);
            TendLink();
        }
    }

    /// <summary>Sets the world up, if the server lets him, and gives the client time to hear of it.</summary>
    private void Arrange(Action deed)
    {
        try
        {
            deed();
        }
        catch (Refusal refusal)
        {
            Note($"that is refused: {refusal.Message}");
        }
        _game.Frames(3, perSecond: 6);
    }

    /// <summary>Taps the stops in turn. False if one stays out of reach, as it may on a bad link.</summary>
    private bool Walk(params string[] stops) => stops.All(TapOnceInReach);

    private bool TapOnceInReach(string stop)
    {
        for (var look = 0; look < LooksPerStop; look++)
        {
            _game.Frames(2, perSecond: 6);
            TendLink();
            var controls = Sight
                .Matching(stop)
                .Select(Play.ControlOf)
                .OfType<Control>()
                .Where(control => control.IsUsable);
            if (
                controls.OrderBy(_ => _random.Next()).Select(PointOn).FirstOrDefault(point => point != null) is
                { } point
            )
            {
                Note($"tap {stop}");
                _game.PressAt(point);
                Lift();
                _game.Frames(2, perSecond: 6);
                return true;
            }
        }
        Note($"{stop} is out of reach");
        return false;
    }
}
