namespace tovo.Core;

public partial class Game
{
    public List<AppsFlyerEvent> AppsFlyerEvents { get; } = [];

    /// <summary>The player was created less than a day ago.</summary>
    public bool IsDay0 { get; set; }
}
