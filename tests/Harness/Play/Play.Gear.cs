namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>From the HUD to the lord's own page.</summary>
    public Play OpenLord() => Tap("Header Profile").Tap("Open Lord");
}
