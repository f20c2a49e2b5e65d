using Zund.LocalServer.Items;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Opens the commanders by the footer's button, past the introduction of a new one, and picks that one.</summary>
    public Play OpenCommander(int id)
    {
        Tap("Commanders").Wait(0.5);
        if (Shows("CommanderStoryTitle"))
            Tap("Continue").Wait(0.5);
        return Tap($"Commander {id}").Wait(1);
    }

    public Play GiveItems(int id, int amount)
    {
        Server.With(player => player.Get<Inventory>().Give(id, amount));
        return Wait(0.5);
    }
}
