using Zund.LocalServer.Alliances;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Quests;

/// <summary>One of the three lists of timed quests.</summary>
/// <param name="Name">As it stands within routes and pushes.</param>
/// <param name="ClosedReason">The refusal for a player to whom it is not open.</param>
public sealed record TimedQuestKind(string Name, Func<Player, bool> IsOpenTo, string ClosedReason = "")
{
    public static TimedQuestKind Daily { get; } = new("Daily", _ => true);
    public static TimedQuestKind Alliance { get; } =
        new("Alliance", player => player.Get<Membership>().IsMember(), "ServerNoAlliance");
    public static TimedQuestKind Vip { get; } =
        new("Vip", player => player.Get<Vip>().ExpireAt is not null, "ServerQuestNeedsVip");
    public static IReadOnlyList<TimedQuestKind> All { get; } = [Daily, Alliance, Vip];

    /// <summary>The type of its refresh item, and the key of its saved list.</summary>
    public string Word { get; } = Name.ToLowerInvariant();

    /// <summary>The kind of its timer, and of the feat of finishing one.</summary>
    public string Timer => $"{Word}Quest";

    public TimedQuestList ListOf(Player player) => player.Get<TimedQuestList>(Word);

    public bool IsAutoCompletedFor(Player player) =>
        player.Get<Vip>() is { ExpireAt: not null } vip
        && vip.Level >= VipTable.Instance.Privileges[$"autoComplete{Name}Quests"];
}
