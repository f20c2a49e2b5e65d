/*
 * Compares the recruited commanders, one entry each, with level, experience, rank, points, whether
 * they are idle, and talents. The values are packed into one text, so both sides must list them in
 * the same order.
 */
using Zund.LocalServer.Heroes;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class CommandersLedger : Ledger
{
    /// <summary>
    /// Locked commanders are left out, because the server lists only recruited ones. Talent levels
    /// are strung together in slot order, so levels 3, 0 and 1 read "301".
    /// </summary>
    public override Entries OfClient() =>
        Client
            .CommandersHandler.commanders.Where(commander => commander.IsUnlocked)
            .ToDictionary(
                commander => $"commander {commander.CommanderID}",
                commander =>
                    $"{(commander.Level, commander.CurrentLevelXP, commander.playerData.Rank, commander.playerData.CurrentRankPoints, commander.AvailableServerSkillPoints, commander.IsFree)} "
                    + string.Concat(commander.staticData.Talents.Select(talent => talent?.CurrentLevel))
            );

    /// <summary>
    /// Talents are looked up by slot from 1 upwards; a slot without one gives the default value,
    /// which holds the place of the later slots.
    /// </summary>
    public override Entries OfServer(Player player) =>
        player
            .Get<Commanders>()
            .Recruited.ToDictionary(
                commander => $"commander {commander.Id}",
                commander =>
                    $"{(commander.Level, commander.Xp, commander.Rank, commander.RankPoints, commander.Sp, commander.Status == "resting")} "
                    + string.Concat(
                        Enumerable
                            .Range(1, Commander.MAX_TALENT_SLOTS)
                            .Select(slot => commander.Talents.GetValueOrDefault(slot))
                    )
            );
}
