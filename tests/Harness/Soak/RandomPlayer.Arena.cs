using System.Text.Json.Nodes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Royale;

namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    /// <summary>Left to himself he is too restless to sit out the queue, and would never see a match.</summary>
    private void QueueForArena()
    {
        if (!GameManager.Instance.IsLoggedIn || GameManager.isArenaQueue || Game.Instance.ArenaMatch.IsActive)
            return;
        Note("queue for the arena with a ticket from the server, and wait");
        Server.With(player => player.Get<Inventory>().Give(Play.ArenaTicket));
        _game.Frames(5);
        Game.Instance.BattleRoyaleSelectedTroops = new JsonObject
        {
            [$"{ArenaTable.TroopTier}"] = new JsonObject { ["1"] = ArenaTable.Instance.Troops },
        };
        GameManager.Instance.JoinArena();
        for (var second = 0; second < ArenaTable.Instance.Players + 3; second++)
        {
            _game.Frames(6, perSecond: 6);
            TendLink();
        }
    }
}
