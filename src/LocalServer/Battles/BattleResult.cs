namespace Zund.LocalServer.Battles;

public enum Winner
{
    None,
    Attacker,
    Defender,
}

/// <summary>How many fell on each side in one round, and how many still stood after it: the map's damage numbers.</summary>
public sealed record BattleRound(long AttackersFallen, long AttackersLeft, long DefendersFallen, long DefendersLeft);

/// <summary>All there is to tell of a battle. It can be saved, to be played out on the map round by round.</summary>
/// <param name="Rounds">None when a side had no troops.</param>
public sealed record BattleResult(
    BattleTarget Target,
    Winner Winner,
    List<BattleRound> Rounds,
    SideResult Attacker,
    SideResult Defender
)
{
    /// <summary>
    /// Sends the wounded to their hospitals and counts the kills. The caller takes each member's
    /// <see cref="FighterResult.Lost"/> out of the march, garrison or city that he fought from.
    /// </summary>
    public void Settle(World world)
    {
        foreach (var member in Attacker.Members.Concat(Defender.Members))
        {
            if (world.FindPlayer(member.Fighter.PlayerId) is not { } player)
                continue;
            player.Get<City.Army>().Wounded.Add(member.Wounded);
            if (Target is not (BattleTarget.Monster or BattleTarget.Fort))
                player.Profile.TroopsKilled += member.Killed + member.Injured;
        }
    }
}
