namespace Zund.LocalServer;

/// <summary>The kingdoms, and the land's return to what it was.</summary>
public sealed class LandArea : Area
{
    public override void Register(Registry on) =>
        on.WorldTimer(Land.ReturnTimer, (world, timer) => world.Land.Restore(Tile.FromId((int)timer.Id)));

    public override void Configure(JsonObject config) =>
        config["kingdoms"] = Wire.ToJson(
            Kingdom.Settled.ToDictionary(kingdom => kingdom.Id, kingdom => new { kingdom.DisplayedId, kingdom.Name })
        );
}
