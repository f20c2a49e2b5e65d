/*
 * Measures the kingdom map under load. MeasureMap waits for the city, opens the map, zooms out,
 * and feeds it made-up marches and battles through the handlers for server events. It then
 * compares panning with Raylib through MeasurePanning, and finally drags the map north for a
 * minute to find the worst frame. The marches and battles are computed from an index and the home
 * position alone, so a march can be built again whenever it is reported.
 */
using System.Text.Json;
using Zund.Harness;
using static Zund.Bench.Figures;

namespace Zund.Bench;

internal sealed partial class Benchmark
{
    private const int BusyMarches = 40;
    private const int BusyBattles = 4;
    private const double JourneySeconds = 60;
    private const int FramesPerStroke = 20;

    private static MapController Map => MapController.Instance;
    private static Vector2 Home => Game.Instance.User.GridPosition;

    public void MeasureMap()
    {
        // Stays set for the whole map run, so game time passes faster than real time wherever
        // there is nothing to wait for.
        _frames.SkipsRests = true;
        _frames.Until(() => CityTakesTaps);
        _frames.For(2, GameManager.Instance.OpenKingdomView);
        _frames.For(3, () => Map.ZoomCameraOut(Map.MapTouch.MaxFOV));
        _frames.For(2, SendMarches);
        _frames.For(5, ReportBattles);
        MeasurePanning("map_", Map.MapParent, ReportBattles);
        // The server does not know them, and would have them cleared if the panning led over enough new ground.
        if (MarchManager.Instance.Marches.Count < BusyMarches)
            throw new InvalidOperationException("The marches are not on the map");
        MeasureJourney();
    }

    private static JsonNode Json(object value) => JsonSerializer.SerializeToNode(value)!;

    /// <summary>
    /// Indexes 0 to 3 start at (-3, -3), (3, -3), (-3, 3) and (3, 3) from home and march to it,
    /// under the ids 1 to 4.
    /// </summary>
    private static MapMarch Attacker(int index) =>
        new((ulong)index + 1, March.Type.Attack, Home + new Vector2(index % 2 * 6 - 3, index / 2 * 6 - 3), Home, 1);

    // Slow ones, which stay in view: from both sides, and from all heights of the screen.
    private static MapMarch Passer(int index)
    {
        // For the 40 indexes, side is -1 or 1 and row runs from -9 to 10. Index 0 goes from (-1,
        // -4.3) to (4, 7.4) around home. Ids start at 100, clear of the attackers'.
        var (side, row) = (index % 2 * 2 - 1, index / 2 - 9);
        var (from, to) = (new Vector2(side * (1 + index % 3), row * 0.7f + 2), new Vector2(-side * 4, -row * 0.6f + 2));
        return new((ulong)index + 100, March.Type.Gather, Home + from, Home + to, Seconds: 600);
    }

    private static void SendMarches()
    {
        var marches = Enumerable
            .Range(0, BusyMarches)
            .Select(Passer)
            .Concat(Enumerable.Range(0, BusyBattles).Select(Attacker));
        foreach (var march in marches)
            MapManager.Instance.HandleOnMapEvent(Json(new { refreshMarch = march.Record }));
    }

    /// <summary>
    /// Builds the same attackers as SendMarches, so the ids match marches already on the map.
    /// MeasurePanning calls it again in every round.
    /// </summary>
    private static void ReportBattles()
    {
        var defender = new
        {
            type = "castle",
            id = Game.Instance.User.Id,
            initialTroopsCount = 5000,
            troopsRemainingCount = 4000,
        };
        foreach (var march in Enumerable.Range(0, BusyBattles).Select(Attacker))
            MapBattleManager.Instance.HandleOnRefreshFight(
                Json(
                    new
                    {
                        id = march.Id,
                        attacker = march.Side(lost: 90),
                        defender,
                    }
                )
            );
    }

    /// <summary>Stroke after stroke to the north, with the fog lifted ahead so that there is always something to lay out.</summary>
    private void MeasureJourney()
    {
        // Done before the first measured frame, so lifting the fog is not part of the costs.
        foreach (
            var cell in CellSubscriptionManager.CellsBetween(
                HomeCell + new Vector2(-4, 90),
                HomeCell + new Vector2(4, 0)
            )
        )
            MapHelper.RevealFogZone(MapHelper.GetCellId(cell), revealedByMarch: false);
        List<FrameCost> costs = [];
        // The number of costs so far serves as the frame number: it is read while the frame runs,
        // before its cost is added, so the first stroke begins at step 0.
        for (var end = Clock.RealTime + JourneySeconds; Clock.RealTime < end; )
            costs.Add(_frames.Next(() => Stroke(costs.Count % FramesPerStroke)));
        Print("map_hitch_ms", costs.Max(cost => cost.Whole));
        if (!details)
            return;
        // How far the journey came, without which the frame times of two runs can hardly be
        // compared.
        Print("map_journey_tiles", Vector2.Distance(Map.CurrentGridReferencePoint, Home));
        Print("map_journey_frame_ms", Median(costs.Select(cost => cost.Whole)));
        Print("map_journey_alloc_bytes", costs.Average(cost => cost.Allocated));
        Print("map_hitch_main_thread_ms", costs.Max(cost => cost.Cpu));
    }

    private static Vector2 HomeCell => MapHelper.GridToCell(Home);

    private static void Stroke(int step)
    {
        // Over a stroke y goes from 1250 to 775. The pointer was released at the end of the stroke
        // before, so the jump back to 1250 happens before the new press and does not drag the map
        // back.
        Input.MovePointer(new Vector2(Screen.Width * 0.7f, 1250 - 25 * step));
        if (step == 0)
            Input.PressPointer();
        else if (step == FramesPerStroke - 1)
            Input.ReleasePointer();
    }
}
