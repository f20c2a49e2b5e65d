namespace Zund.LocalServer.Heroes;

public static class LordRules
{
    /// <summary>Whether the lord's bonuses count: not while he is captured, nor while commanders take his place.</summary>
    public static bool HasFreeLord(this Player player) =>
        player.Get<Hero>().Status != "captured"
        && player.World.Loop.Config["commandersFeature"]?.GetValue<bool>() != true;
}
