/*
 * Tests the geometry of march paths without a game: bending a path round a circle, deciding
 * whether a circle is in the way, and moving a position along timed pieces.
 */
using System.Numerics;
using tovo;
using tovo.Map;
using tovo.Marches;

namespace Zund.Client.Tests;

public class PathTests
{
    private static readonly Vector3 South = new(0, 0, -10);
    private static readonly Vector3 North = new(0, 0, 10);

    /// <summary>
    /// The last column lists the expected rim points in degrees. From 0 to 200 the way down is 160
    /// degrees and the way up 200, so the rim runs from 350 down to 280.
    /// </summary>
    [Theory]
    [InlineData(0, 180, new[] { 10, 20, 40, 60, 80, 90 })]
    [InlineData(180, 0, new[] { 170, 160, 140, 120, 100, 90 })]
    [InlineData(90, 110, new[] { 100 })]
    [InlineData(0, 200, new[] { 350, 340, 320, 300, 280 })]
    [InlineData(90, 90, new[] { 100, 90 })]
    public void ABendFollowsTheRimTheShorterWayAndKeepsTheTimes(int entry, int exit, int[] rim)
    {
        List<PathSegment> path = [new(South, 10, North, 70)];

        PathBend.AddSegmentsToPath(
            path,
            Vector3.Zero,
            2,
            Headings.Step(entry + 0.5f, 1),
            Headings.Step(exit + 0.5f, 1)
        );

        Assert.Equal(rim.Length + 1, path.Count);
        // Zip stops at the shorter list, which leaves out the last piece, the one from the rim to
        // the end.
        Assert.All(
            rim.Zip(path),
            pair => Assert.True(Vector3.Distance(Headings.Step(pair.First, 2), pair.Second.endPosition) < 1e-4)
        );
        Assert.Equal(
            (South, 10f, North, 70f),
            (path[0].startPosition, path[0].startTime, path[^1].endPosition, path[^1].endTime)
        );
        // The detour must fit into the same 60 seconds, so all pieces share one higher speed.
        var speed = path.Sum(piece => piece.TotalDistance) / 60;
        Assert.All(path, piece => Assert.Equal(speed, piece.TotalDistance / piece.TotalTime, 0.001));
    }

    /// <summary>
    /// Only the radius of 1 decides: a centre 1.2 away leaves the path alone, though radius and
    /// clearance make 1.5. A centre 0.5 past the end still counts.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0, true)]
    [InlineData(0, 10.5f, true)]
    [InlineData(1.2f, 0, false)]
    [InlineData(0, 12, false)]
    public void OnlyACircleOnThePieceBendsIt(float x, float z, bool bends)
    {
        var straight = new PathSegment(South, 0, North, 20);
        List<PathSegment> path = [straight];

        PathBend.Avoid(path, new Vector3(x, 0, z), radius: 1, clearance: 0.5f);

        Assert.Equal(bends, path is not [var only] || only != straight);
        Assert.Equal(North, path[^1].endPosition);
    }

    [Fact]
    public void TheClockRunsAlongThePiecesAndRestsAtTheEnd()
    {
        var helper = new PathHelper();
        helper.Update(1);
        Assert.Null(helper.CurrentSegment);
        helper.segments.AddRange([new(South, 0, South, 1), new(South, 1, North, 21)]);
        helper.Init();

        // The clock also counts the second before the path existed, so it stands at 11: one second
        // of rest and ten of the twenty units reach the middle.
        helper.Update(10);
        Assert.Equal(Vector3.Zero, helper.CurrentPosition);

        // A target at 21, the path's end, adds no piece; the one at 11 splits the moving piece,
        // which makes three.
        helper.AddTargetInPath(Vector3.One, 21);
        helper.AddTargetInPath(Vector3.UnitX * 10, 11);
        helper.Update(0);
        Assert.Equal(
            (3, Vector3.UnitX * 10, 315),
            (helper.segments.Count, helper.CurrentPosition, helper.CurrentSegment!.Orientation)
        );

        helper.StopPositionUpdate();
        // The position stays put while the clock runs on to 61, past the end, so Init then finds
        // the path completed.
        helper.Update(50);
        Assert.Equal(Vector3.UnitX * 10, helper.CurrentPosition);

        helper.Init();
        Assert.Equal((North, true), (helper.CurrentPosition, helper.IsPathCompleted()));
    }
}
