/*
 * Register makes one blank sprite and then ties each alias to its original, so that a caller can
 * ask for the same picture under either name.
 */
namespace tovo.UI;

/// <summary>The other names that the common art goes by.</summary>
internal sealed class CommonArt : ISpriteSource
{
    /// <summary>
    /// The new name comes first and the existing one second. Several names may share one picture:
    /// Icon_Concrete and stone_s both lead to stone_l.
    /// </summary>
    private static readonly (string Name, string Original)[] Aliases =
    [
        ("Icon_Concrete", "stone_l"),
        ("Icon_Fuel", "wood_l"),
        ("Icon_Steel", "iron_l"),
        ("Icon_Food", "food_l"),
        ("Icon_Cash", "silver_l"),
        ("Icon_Construction", "construction_icon"),
        ("stone_s", "stone_l"),
        ("wood_s", "wood_l"),
        ("iron_s", "iron_l"),
        ("food_s", "food_l"),
        ("silver_s", "silver_l"),
        ("gold_s", "icon_coin"),
        ("quests_icon", "quest_icon"),
        // Who has chosen no side yet hears the North's adviser.
        ("0_advisor_circle", "1_advisor_circle"),
        ("advisor_circle", "1_advisor_circle"),
        ("item_bkg_default", "slot_plain"),
        ("item_bkg_default_empty", "slot_empty"),
        ("progress_bar_green", "bar_green"),
        ("progress_bar_blue", "bar_blue"),
        ("progress_bar_orange", "bar_orange"),
        ("progress_bar_yellow_bg", "bar_gold"),
    ];

    public void Register()
    {
        // The painter does nothing, so this name gives a picture with nothing on it.
        Sprites.Paint("_empty", 8, _ => { });
        foreach (var (name, original) in Aliases)
            Sprites.Alias(name, original);
    }
}
