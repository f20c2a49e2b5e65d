namespace Zund.LocalServer.Marches;

/// <summary>What a march is sent to do. Like an area, it holds no state.</summary>
public abstract class Errand
{
    /// <summary>Runs as the order is given: refuses it, or takes its price.</summary>
    public virtual void Begin(Expedition expedition) { }

    /// <summary>Must send the march on, station it or start a fight. A march that cannot do its errand goes home.</summary>
    public abstract void Arrive(Expedition expedition);

    /// <summary>Runs when a fight that it started has ended and the losses are taken. By default all go home.</summary>
    public virtual void Conclude(Aftermath aftermath) => aftermath.Attackers.ForEach(attacker => attacker.GoHome());
}
