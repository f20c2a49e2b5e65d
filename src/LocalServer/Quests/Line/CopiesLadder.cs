/*
 * Makes a quest for each further copy of a building that a higher castle level unlocks, and
 * measures progress by counting the copies that stand at level 1 or more.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Quests;

/// <summary>The second and every further building of a type.</summary>
public sealed class CopiesLadder : Ladder
{
    private const int FirstId = 20_000;

    private readonly BuildingType _type;

    public CopiesLadder(BuildingType type)
    {
        _type = type;
        // Numbering comes before Skip, so unlocks at 1, 5 and 9 give copy 2 at castle level 5 and
        // copy 3 at 9. A single unlock leaves no rungs.
        Rungs =
        [
            .. BuildingTable.Of(type).Unlocks.Select((castleLevel, index) => Rung(index + 1, castleLevel)).Skip(1),
        ];
    }

    public override string Category => Build;

    public override long ProgressOf(Player player) =>
        player.Get<Town>().Buildings.Values.Count(building => building.Type == _type && building.Level > 0);

    private CityQuest Rung(int copies, int castleLevel) =>
        new(FirstId + (int)_type * 100 + copies, this, new("build", $"{(int)_type}", 0, copies), copies, castleLevel);
}
