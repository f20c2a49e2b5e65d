namespace tovo.Marches;

/// <summary>The icons of incoming marches, which are those of the same deeds elsewhere.</summary>
internal sealed class WatchtowerArt : ISpriteSource
{
    public void Register()
    {
        Sprites.Alias("watchtower_attack_icon", "attack_icon");
        Sprites.Alias("watchtower_scout_icon", "scouting");
        Sprites.Alias("watchtower_trade_icon", "action_send");
        Sprites.Alias("watchtower_offensive_rally_icon", "rally_icon");
        Sprites.Compose("watchtower_defensive_rally_icon", "rally_icon", "icon_shield");
        Sprites.Alias("watchtower_reinforcements", "reinforce_icon");
        Sprites.Alias("more_profile", "emblem_army");
    }
}
