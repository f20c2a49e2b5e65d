/*
 * Wraps one map record and answers what a popup asks of a resource field: who holds it, what is
 * left and what the player may do. The flags and texts build on Field, which is null unless the
 * record is a free or an occupied field, and on Gathering, which is null for a free one. They are
 * worked out on each read from the user, the game and the clock, so two reads can differ.
 * ChooseTroops and Recall act on the same field.
 */
using static MapCacheResource;

namespace tovo.MapScreens;

/// <summary>A resource field as both its popups show it. Every flag is false for a record of another kind.</summary>
public readonly struct FieldState(MapCacheResource? record)
{
    public MapCacheResource? Field { get; } =
        record is GatherPointCacheResource or GatheringCacheResource ? record : null;
    public GatheringCacheResource? Gathering => Field as GatheringCacheResource;

    /// <summary>Nobody gathers here.</summary>
    public bool IsGatheringPoint => Field is GatherPointCacheResource;
    public bool IsGoldGatherKVK => Field?.MapResourceType == ResourceType.GOLD_KVK;
    /// <summary>
    /// A player without an alliance counts as a stranger to every gatherer, himself included, which
    /// is why CanBeAttacked and IsSpared also test IsOccupiedByMe.
    /// </summary>
    public bool IsDifferentAlliance =>
        Gathering != null && (Gathering.UserAllianceId != Me.AllianceId || !Me.IsInAlliance);
    public bool IsOccupiedByMe => Gathering?.OwnerID == Me.Id;
    public bool IsSameKingdom => Field != null && TappedTile.IsInMyKingdom(Field.GridPosition);

    /// <summary>
    /// Field can't be null once IsGoldGatherKVK has passed.
    /// </summary>
    public bool IsDifferentKingdomGoldKvk =>
        IsGoldGatherKVK && KingdomsHandler.GetRealKingdomId(Field!.GridPosition) != Me.MyOrOriginalRealKingdom;

    public bool IsAttackable =>
        Field != null && Game.Instance.AttackableTilesLevels.Contains((Field.MapResourceType, Field.Level));

    public bool CanBeOccupied => IsGatheringPoint && IsSameKingdom && !IsDifferentKingdomGoldKvk;
    public bool CanBeAttacked => IsSameKingdom && IsDifferentAlliance && !IsOccupiedByMe && IsAttackable;

    /// <summary>Strangers gather here, and the field is too poor to fight for.</summary>
    public bool IsSpared => IsDifferentAlliance && !IsOccupiedByMe && !IsAttackable;
    public bool HasRunOut => Gathering != null && AmountLeft < 1;

    public string Title => $"{Field?.GetResourceName_Localized()} - {Utils.FormatLevel(Field?.Level)}";
    public string TipTerm => IsGoldGatherKVK ? "GoldGatherModalInfo" : "GatherModalInfo";

    public string Owner =>
        Gathering switch
        {
            null => Localization.Get("Unoccupied"),
            { UserAllianceId: 0 } => Gathering.OwnerName,
            _ => $"<{Gathering.UserAllianceAcronym}> {Gathering.OwnerName}",
        };

    /// <summary>
    /// For an occupied field the stored amount is reduced by what was gathered since StartTime:
    /// 1000 at speed 2.5 after 100 seconds leaves 750. Nothing stops it at 0, so it can turn
    /// negative, and HasRunOut tests for less than 1.
    /// </summary>
    public int AmountLeft =>
        Field switch
        {
            GatherPointCacheResource free => free.ResourceQuantity,
            GatheringCacheResource taken => taken.AmountLeft
                - (int)(taken.Speed * (float)(Clock.UtcNow - taken.StartTime).TotalSeconds),
            _ => 0,
        };

    /// <summary>Null unless the player's own troops are at work here.</summary>
    public GatheringProgress? Progress => IsOccupiedByMe && MyGatherings() is [var mine, ..] ? new(mine) : null;

    private static User Me => Game.Instance.User;

    /// <summary>What all the troops at home could carry.</summary>
    public static int GetTotalTroopsLoadCapacity()
    {
        var home = Game.Instance.UserTroops.Value;
        // Summed as long and clamped below, so a load of 3,000,000,000 becomes 2,147,483,647
        // instead of wrapping.
        var load = GameManager.Instance.troops.Sum(troop => (long)troop.CountIn(home) * troop.Load);
        return Game.Instance.Bonuses.GetRealTroopLoad(int.CreateSaturating(load), TappedTile.LordIsHome);
    }

    public void ChooseTroops()
    {
        if (Field != null)
            MilitaryManager.OrderMarch(new(Field.GridPosition, Field));
    }

    public Color OwnerColor(Color none, Color enemy, Color self, Color ally) =>
        IsGatheringPoint ? none
        : IsDifferentAlliance ? enemy
        : IsOccupiedByMe ? self
        : ally;

    public void Recall()
    {
        foreach (var gathering in MyGatherings())
            GameManager.Instance.StartGatheringRecall(gathering.gatheringId);
    }

    private List<PlayerGatheringCacheResource> MyGatherings()
    {
        var position = Gathering?.GridPosition;
        // A null position matches nothing, so a free field gives an empty list. The list is a
        // copy, so Recall can loop over it even if a recall changes PlayerGatheringsInfo.
        return [.. GameManager.Instance.PlayerGatheringsInfo.Where(mine => mine.GridPosition == position)];
    }
}
