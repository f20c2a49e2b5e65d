/*
 * Leads a running game through the tours and stops at each screen while it is open. The walk is
 * lazy: the next screen opens only when the caller asks for the next name, so the caller must look
 * at the present one first, and the last return to the city happens only if the loop runs to its
 * end.
 */
using Zund.Bench;

namespace Zund.Client.Tests.Harness;

internal static class TourPlay
{
    private const int MostAttempts = 5;

    /// <summary>Opens every screen on the tours whose names match, and gives each stop's name while it shows.</summary>
    public static IEnumerable<string> Travel(this Play game, string tours)
    {
        foreach (var trip in Tour.Trips(tours))
        {
            // The first stop out of reach ends the whole trip, so the stops behind it are skipped
            // without a failure.
            foreach (var stop in trip.TakeWhile(stop => IsWithinReach(stop, game)))
            {
                stop.Open();
                game.Wait(0.8);
                yield return stop.Name;
            }
            Tour.ReturnToCity();
            game.Wait(0.5);
        }
    }

    private static bool IsWithinReach(Stop stop, Play game)
    {
        // Seeks at most five times with a wait of 0.5 after each, 2.5 in all. A stop without IsDue
        // counts as due, since null != false is true. The result asks only CanOpen, so a stop that
        // can open but never fell due is still visited.
        for (var attempt = 0; attempt < MostAttempts && !(stop.CanOpen() && stop.IsDue?.Invoke() != false); attempt++)
        {
            stop.Seek?.Invoke();
            game.Wait(0.5);
        }
        return stop.CanOpen();
    }
}
