/*
 * Checks how attackers are spread around a castle on eight slots 45 degrees apart, and which
 * events a registered pair raises. From places a helper on a heading, the tests register it with
 * _castle, and its slot is read back as a step of length 1. xUnit builds the class anew for each
 * test case, so _castle starts without attackers.
 */
using System.Numerics;
using tovo.Map;

namespace Zund.Client.Tests;

public class BattleSlotTests
{
    private readonly MapObjectCollisionHelper _castle = Node.With<MapObjectCollisionHelper>();

    /// <summary>
    /// The first border lies at 22.5 degrees, and From adds 0.3: heading 22 becomes 22.3 and stays
    /// in slot 0, while 23 becomes 23.3 and gets slot 1.
    /// </summary>
    [Theory]
    [InlineData(22, 0)]
    [InlineData(23, 1)]
    [InlineData(337, 7)]
    [InlineData(338, 0)]
    public void AnAttackerGetsTheSlotThatFacesIt(int heading, int slot) =>
        Assert.Equal(slot, _castle.GetAvailableDirection(From(heading)));

    [Fact]
    public void AttackersFanOutButNeverTakeTheFarSlot()
    {
        var attackers = Enumerable.Range(0, 8).Select(_ => From(0)).ToList();

        attackers.ForEach(_castle.RegisterCollisionObject);

        Assert.Equal(
            [.. ((int[])[0, 7, 1, 6, 2, 5, 3]).Select(slot => Headings.Step(slot * 45, 1)), Vector3.Zero],
            attackers.Select(_castle.GetTargetSafePositon)
        );
        // Only slot 4 is free now. Seen from 0 it lies directly opposite, so the answer is 0; from
        // 1 it is three steps away and is returned.
        Assert.Equal((0, 4), (_castle.GetClosestFreeDir(0), _castle.GetClosestFreeDir(1)));
    }

    [Fact]
    public void BothSidesHearOfAPairOnceAndNothingOfAMove()
    {
        var attacker = From(90);
        List<string> events = [];
        foreach (var (name, side) in new[] { ("castle", _castle), ("attacker", attacker) })
        {
            side.onRegister += _ => events.Add($"+{name}");
            side.onUnregister += _ => events.Add($"-{name}");
        }

        _castle.RegisterCollisionObject(attacker);
        attacker.Node.LocalPosition = Headings.Step(180, 5);
        // Registering again raises no event but chooses the slot anew from the new position, here
        // 180 degrees.
        _castle.RegisterCollisionObject(attacker);
        Assert.Equal(-Vector3.UnitZ, _castle.GetTargetSafePositon(attacker));
        _castle.ClearListeners();

        Assert.Equal(["+castle", "+attacker", "-castle", "-attacker"], events);
        Assert.False(attacker.HasAnyRegisteredObject());
    }

    private static MapObjectCollisionHelper From(int heading) =>
        new Node { LocalPosition = Headings.Step(heading + 0.3f, 5) }.Add<MapObjectCollisionHelper>();
}
