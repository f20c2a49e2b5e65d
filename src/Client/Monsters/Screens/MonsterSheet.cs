/*
 * Turns the cached record of a monster or a fort into the texts, rewards and flags that a popup
 * shows. Of picks the builder by the record's type, and both builders read the game state and
 * share RewardsOf. The season chooses the text suffixes and, for monsters, the picture. Title,
 * description and rewards are fixed when the sheet is built, so a changed record needs a new
 * sheet, while Picture and IsAbroad are worked out at each read.
 */
namespace tovo.Monsters;

/// <summary>What both popups say of a monster or a fort.</summary>
public sealed record MonsterSheet(
    MapCacheResource Record,
    string Title,
    string Description,
    List<MonsterSheet.Reward> Rewards
)
{
    /// <summary>
    /// Rewards with the same four values are equal, being records; UIModalBanditAttack counts on
    /// this when it compares lists.
    /// </summary>
    public sealed record Reward(
        string Title,
        string Sprite,
        ItemRarity Rarity = ItemRarity.None,
        string StoreType = ""
    );

    /// <summary>Only a fort has any.</summary>
    public string? RecommendedTroops { get; private init; }

    /// <summary>Why this level may not be attacked yet; null when it may.</summary>
    public string? LevelGate { get; private init; }

    public bool IsFort => Record is MonsterFortCacheResource;

    public string Picture =>
        Record is MonsterCacheResource monster
            ? SpecialEventHandler.GetReportSpriteName(Season, monster.Type)
            : SpecialEventHandler.GetMapFortSprite();

    /// <summary>
    /// Compares the display kingdom of the record's position with that of the player's own
    /// position.
    /// </summary>
    public bool IsAbroad =>
        KingdomsHandler.GetDisplayKingdomId(Record.GridPosition)
        != KingdomsHandler.GetDisplayKingdomId(Game.Instance.User.GridPosition);

    private static SpecialEventType Season => GameManager.Instance.SpecialEventType;

    /// <summary>Null for any other record.</summary>
    public static MonsterSheet? Of(MapCacheResource? record) =>
        record switch
        {
            MonsterCacheResource monster => OfMonster(monster),
            MonsterFortCacheResource fort => OfFort(fort),
            _ => null,
        };

    private static MonsterSheet OfMonster(MonsterCacheResource monster)
    {
        var (monsters, suffix) = (Game.Instance.Monsters, MonsterHandler.SuffixOf(Season));
        // The highest level open to attack is one above the last one beaten. After a level 4 kill
        // nextLevel is 5, so a level 5 monster has no gate and a level 6 one gets a text that
        // names level 5.
        var nextLevel = monsters.LastKilledMonsterLevel + 1;
        return new(
            monster,
            Localization.Get("MonsterLevelTitlePopUp", ("MONSTER", monster.Name), ("LEVEL", monster.Level)),
            Localization.Get("ChanceToGetItems" + suffix),
            RewardsOf(monsters.GetRewardsForLevel(monster.Level), "defeatMonsters", giftIcon: null)
        )
        {
            LevelGate =
                monster.Level > nextLevel
                    ? Localization.Get("MonsterLevelNotReached" + suffix, ("LEVEL", nextLevel))
                    : null,
        };
    }

    private static MonsterSheet OfFort(MonsterFortCacheResource fort)
    {
        var details = Game.Instance.Forts.GetFortDetails(fort.Level);
        // No gift may match the level; the icon is then null and RewardsOf falls back to
        // "alliance_gift".
        var gift = Game.AllianceGifts.Values.FirstOrDefault(gift => gift.Level == details.AllianceGiftLevel);
        // Forts add a suffix in these two seasons alone and use the plain key otherwise, whereas
        // OfMonster appends whatever SuffixOf returns.
        var suffix = Season is SpecialEventType.Christmas or SpecialEventType.Chinese
            ? MonsterHandler.SuffixOf(Season)
            : "";
        return new(
            fort,
            Localization.Get("FortLevelTitlePopUp", ("FORT", fort.Name), ("LEVEL", fort.Level)),
            Localization.Get("MonsterFortPopupDescription" + suffix),
            RewardsOf(Game.Instance.Forts.GetRewardsForLevel(fort.Level), "rallyMonsters", gift?.Icon)
        )
        {
            RecommendedTroops = Localization.Get(
                "MonsterFortPopupRecommendedTroops",
                ("AMOUNT", Utils.FormatNumber(details.Amount)),
                ("TIER", $"{Localization.Get("TroopTier")} {details.Tier}")
            ),
        };
    }

    /// <param name="source">The deed by which the token shop knows it.</param>
    private static List<Reward> RewardsOf(List<int> itemIds, string source, string? giftIcon) =>
        [
            new(Game.Instance.ExperienceName, "xp_l"),
            new(Localization.Get("Resources"), "hidden_resource_l"),
            new(Localization.Get("AllianceGift"), string.IsNullOrEmpty(giftIcon) ? "alliance_gift" : giftIcon),
            .. from item in itemIds
                .Concat(ShopEvent.TokensFrom(source))
                .Select(Game.Instance.Items.GetItemConfig)
                .OfType<Item>()
            select new Reward(item.GetTitle(), item.GetIconSpriteName(), item.Rarity, item.GetStoreTypeDisplay()),
        ];
}
