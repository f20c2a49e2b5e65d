namespace tovo;

/// <summary>The flags that belong to no country.</summary>
public sealed class ExtraFlagsData
{
    /// <param name="flagID">Its sprite's name, and its code on the server.</param>
    public sealed record FlagData(string flagID, string flagNameLocalizationKey);

    public List<FlagData> data { get; } =
    [
        new("flag_crown", "FlagCrown"),
        new("flag_north", "FlagNorth"),
        new("flag_skull", "FlagSkull"),
        new("flag_south", "FlagSouth"),
        new("flag_sword", "FlagSword"),
    ];
}
