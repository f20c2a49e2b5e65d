/*
 * Adds help counts to a queue timer: how often help was asked for and how much came. The base
 * constructor reads the times first, then this one reads the counts from the same JSON.
 */
namespace tovo.Troops;

/// <summary>A timer that alliance members can shorten.</summary>
public abstract class HelpableTimer : QueueTimer
{
    protected HelpableTimer(JsonNode? json)
        : base(json)
    {
        HelpsRequested = (ushort)json.Int("helps_requested");
        HelpReceived = (ushort)json.Int("helps_received");
    }

    public ushort HelpsRequested
    {
        // Kept in the base class's reactive property, so whoever observes that sees each change;
        // HelpReceived is a plain value.
        get => (ushort)HelpRequestedProperty.Value;
        set => HelpRequestedProperty.Value = value;
    }

    public ushort HelpReceived { get; set; }

    /// <summary>
    /// Help can be asked for once per timer: any count above zero closes it, as does having no user
    /// or no alliance.
    /// </summary>
    public override bool CanAskForHelp =>
        HelpsRequested == 0 && Game.Instance is { HasUser: true, User.IsInAlliance: true };
}
