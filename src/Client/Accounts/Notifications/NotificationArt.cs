/*
 * Gives each notification kind a sprite name that PushSettingsItem.Icon can build from its id:
 * kind 8 becomes "push_8", an alias of "icon_search". The kinds match those in GameManager's
 * PushItemsByCategory, so one added there needs a row here.
 */
namespace tovo.Accounts;

/// <summary>"push_N" is the picture of that kind of notification.</summary>
internal sealed class NotificationArt : ISpriteSource
{
    private static readonly (int Kind, string Icon)[] Icons =
    [
        (8, "icon_search"),
        (9, "attack_icon"),
        (14, "rally_icon"),
        (15, "peaceShield"),
        (17, "emblem_army"),
        (20, "icon_skull"),
        (2, "construction_icon"),
        (5, "research_icon"),
        (6, "train_icon"),
        (7, "heal_icon"),
        (18, "food_l"),
        (19, "icon_stamina"),
        (1, "mail_icon"),
        (4, "help_icon"),
        (10, "reinforce_icon"),
        (42, "icon_trophy"),
        (43, "icon_gift"),
    ];

    public void Register()
    {
        foreach (var (kind, icon) in Icons)
            Sprites.Alias($"push_{kind}", icon);
    }
}
