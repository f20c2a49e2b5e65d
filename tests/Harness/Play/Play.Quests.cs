using Feat = Zund.LocalServer.Quests.Feat;
using Vip = Zund.LocalServer.Store.Vip;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>The quests screen, from the HUD's missions panel.</summary>
    public Play OpenQuests() => Tap("Open Quests").Wait(1);

    /// <summary>A section of the older quests window, from the footer.</summary>
    public Play OpenMissions(string section) => Tap("Missions").Tap(section).Frames(3);

    /// <summary>Has the server count deeds that the player has not done.</summary>
    public Play Achieve(params Feat[] feats)
    {
        Server.With(player => Array.ForEach(feats, player.Raise));
        return Wait(1);
    }

    public Play WithActiveVip(int level)
    {
        Server.With(player =>
        {
            player.Get<Vip>().Level = level;
            Vip.Activate(player, TimeSpan.FromDays(1));
        });
        return Wait(1);
    }
}
