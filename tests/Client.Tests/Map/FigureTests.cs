/*
 * Checks how one heading in degrees is turned into both a figure's animation row and the place of
 * its flag. The two lookups cut the circle differently: at 25 the row is already NW, the flag
 * still North.
 */
using tovo.Map.Animations;
using Facing = tovo.Map.Animations.Direction;
using Flag = tovo.Marches.FlagCarrierHelper.Direction;

namespace Zund.Client.Tests;

public class FigureTests
{
    [Theory]
    [InlineData(10, Facing.N, Flag.North)]
    [InlineData(25, Facing.NW, Flag.North)]
    [InlineData(26, Facing.NW, Flag.NorthWest)]
    [InlineData(115, Facing.SW, Flag.West)]
    [InlineData(161, Facing.S, Flag.South)]
    [InlineData(250, Facing.E, Flag.SouthEast)]
    [InlineData(295, Facing.E, Flag.East)]
    [InlineData(340, Facing.NE, Flag.NorthEast)]
    [InlineData(341, Facing.N, Flag.North)]
    public void DegreesPickARowAndAPlaceForTheFlag(int degrees, Facing row, Flag flag) =>
        Assert.Equal((row, flag), (UVAnimation.GetDirection(degrees), FlagCarrierHelper.GetDirection(degrees)));
}
