namespace tovo.Events;

/// <summary>The marches that come the player's way in the arena, where he needs no watchtower to see them.</summary>
public sealed class UIBattleRoyaleWatchtower : View
{
    protected override Node Build() =>
        Theme.Window("HudIncoming", Theme.Banner("watchtower_lookout", height: 420), Node.With<UIWatchtower>().Grow());
}
