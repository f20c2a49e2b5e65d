namespace tovo.Map;

/// <summary>Who fell on one side.</summary>
/// <param name="SlightlyWounded">They are back among the troops already, and no loss.</param>
public readonly record struct FightLosses(long Lost, long SlightlyWounded = 0)
{
    public static FightLosses Of(RallyMemberReport? member) =>
        member == null ? default : new(member.TroopsLost, member.TroopsSlightlyWounded);
}

/// <summary>What a report says that a fight has cost and brought the player.</summary>
/// <param name="Own">Without his allies'.</param>
/// <param name="Foe">Null where the report does not count them.</param>
/// <param name="Loot">Negative for what has been taken from him.</param>
/// <param name="IsInItems">The loot has become items, which he has yet to use.</param>
public sealed record FightSpoils(
    Vector2 Tile,
    bool HasWon,
    FightLosses Own,
    FightLosses? Foe,
    long Xp,
    IReadOnlyList<(string? Sprite, long Amount)> Loot,
    bool IsInItems = false
)
{
    /// <summary>Null for a report of anything else, or of a fight that nobody has won.</summary>
    public static FightSpoils? Of(Report? report) =>
        report switch
        {
            MonsterReport hunt => new(
                hunt.Location,
                hunt.HasWon,
                new(hunt.TroopsLost - hunt.TroopsSlightlyWounded, hunt.TroopsSlightlyWounded),
                Foe: null,
                hunt.Xp,
                Items(hunt.LootItems.Elements().Select(item => (item.Int("id"), 1L))),
                IsInItems: true
            ),
            FortReport fort => new(
                fort.BattleCoordinates.AsGridPosition(),
                fort.IsWinner,
                FightLosses.Of(fort.AttackerMembers.Own()),
                Foe: null,
                fort.AttackerMembers.Own()?.XpEarned ?? 0,
                Items(
                    (fort.AttackerMembers.Own()?.LootItems ?? []).Select(item => (item.ItemId, (long)item.ItemAmount))
                ),
                IsInItems: true
            ),
            BattleReport { IsWinner: not BattleResult.Draw } battle => OfBattle(battle),
            _ => null,
        };

    private static FightSpoils OfBattle(BattleReport report)
    {
        var (own, foe) = report.IsDefending ? (report.Defender, report.Attacker) : (report.Attacker, report.Defender);
        var sign = report.IsDefending ? -1 : 1;
        var resources =
            from type in ResourcesTypes.InOrder
            let amount = report.ResourcesResult.Long($"{type}")
            where amount > 0
            select ((string?)ResourcesTypes.IconOf(type), sign * amount);
        return new(
            report.Position,
            report.IsWinner == BattleResult.Win,
            FightLosses.Of(own.Members.Own()),
            new(foe.TroopsLostAmount, Math.Max(0, foe.TroopsSlightlyWoundedAmount)),
            own.Id == Game.Instance.User.Id && own.HasHero ? own.HeroXpEarned : own.Members.Own()?.XpEarned ?? 0,
            [.. resources]
        );
    }

    // A sack of 1,000 Food has the icon of Food, so it counts as 1,000.
    private static List<(string? Sprite, long Amount)> Items(IEnumerable<(int Id, long Amount)> items) =>
        [
            .. from found in items
            let item = Game.Instance.Items.GetItem(found.Id)
            where item != null
            group found.Amount
                * (
                    item is ItemResource or ItemGold or PointsItem ? item.Quantity : 1
                ) by item.GetIconSpriteName() into alike
            select ((string?)alike.Key, alike.Sum()),
        ];
}
