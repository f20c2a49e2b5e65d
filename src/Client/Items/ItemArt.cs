/*
 * Declares icons that are put together from other sprites, and second names for existing ones. The
 * two tables are only data: Register walks them and hands each row to Collage or Sprites, so a new
 * row is enough to add a badged icon or an alias. Icons with two marks are registered one by one
 * after the tables.
 */
namespace tovo.Items;

/// <summary>The icons of items and daily tasks that are made of others, and the rarity holders.</summary>
internal sealed class ItemArt : ISpriteSource
{
    /// <summary>
    /// Name is the key the finished icon is registered under, spaces included; Subject and Badge
    /// name the sprites it is made of.
    /// </summary>
    private static readonly (string Name, string Subject, string Badge)[] Badged =
    [
        ("speedup_construction", "construction_icon", "speedup_l"),
        ("speedup_research", "research_icon", "speedup_l"),
        ("speedup_train", "train_icon", "speedup_l"),
        ("speedup_heal", "heal_icon", "speedup_l"),
        ("resetHeroSkillTree", "emblem_skills", "icon_refresh"),
        ("useHeroPreset", "equipmentSkillPreset", "badge_swap"),
        ("resetHeroPreset", "equipmentSkillPreset", "mark_x"),
        ("resetMarchPreset", "marchPreset", "mark_x"),
        ("daily_quests", "icon_scroll", "badge_sun"),
        ("alliance_quests", "icon_scroll", "icon_alliance"),
        ("rankings monsters killed", "emblem_monster", "icon_skull"),
    ];

    private static readonly (string Name, string Original)[] Aliases =
    [
        ("gold_coins", "gold_big"),
        ("mini-item-holder-green", "slot_common"),
        ("mini-item-holder-blue", "slot_rare"),
        ("mini-item-holder-purple", "slot_epic"),
        ("mini-item-holder-orange", "slot_legendary"),
    ];

    public void Register()
    {
        foreach (var (name, subject, badge) in Badged)
            Collage.Badged(name, subject, badge);
        foreach (var (name, original) in Aliases)
            Sprites.Alias(name, original);
        // These repeat the quest icons with a refresh mark added: daily_quests is a scroll with a
        // sun, and refresh_Daily is the same plus icon_refresh.
        Collage.Crested("refresh_Daily", "icon_scroll", "badge_sun", "icon_refresh");
        Collage.Crested("refresh_Alliance", "icon_scroll", "icon_alliance", "icon_refresh");
        Collage.Crested("refresh_Vip", "icon_scroll", "icon_vip", "icon_refresh");
    }
}
