/*
 * Registers extra sprite names for the HUD. An alias gives an existing picture, the second
 * argument, another name; a composition joins two pictures under a new name.
 */
namespace tovo.UI;

/// <summary>The HUD's pictures that are other names for, or variations of, the common art.</summary>
internal sealed class HudArt : ISpriteSource
{
    public void Register()
    {
        // For "blue" this makes "progress-bar-blue" stand for "bar_blue".
        foreach (var colour in (string[])["blue", "orange", "purple"])
            Sprites.Alias($"progress-bar-{colour}", $"bar_{colour}");
        Sprites.Alias("power_l", "icon_power");
        Sprites.Alias("alliance_help_all", "help_icon");
        Sprites.Alias("localty_s", "icon_loyalty");
        Sprites.Alias("icon-x", "mark_x");
        Sprites.Alias("queue_rally_icon", "rally_icon");
        Sprites.Alias("queue_reinforce_icon", "reinforce_icon");
        Sprites.Alias("footer_missions", "quest_icon");
        Sprites.Alias("footer_items", "icon_bag");
        // The more menu's entries ask for some of these composed names, so a renaming has to be
        // made in both places.
        Sprites.Compose("more_games_leaderboards", "icon_trophy", "google_play_services_button");
        Sprites.Compose("more_games_achievements", "icon_loyalty", "google_play_services_button");
        Sprites.Compose("more_blocked_users", "icon_player", "mark_x");
        Sprites.Compose("more_items_store", "chest_closed", "icon_coin");
    }
}
