/*
 * Applies the server's pushes about reinforcements to the game's state and then fires an event for
 * the views. Pushes about the player's embassy replace EmbassyDetails as a whole, while those
 * about troops sent out edit ActiveReinforcements by ID. OnReinforcementPush adds a notification;
 * the two plain refreshes stay silent.
 */
namespace tovo.Core;

public partial class GameManager
{
    private void BindReinforcementPushes()
    {
        OnPush("onRefreshEmbassy", RefreshEmbassy);
        OnReinforcementPush(
            "onReinforcementsReceived",
            RefreshEmbassy,
            "ReinforcementReceivedMessageTitle",
            "ReinforcementReceivedMessage"
        );
        OnReinforcementPush(
            "onReinforcementsReleased",
            RefreshEmbassy,
            "ReinforcementsSentHomeTitle",
            "ReinforcementsSentHomeMessage"
        );
        OnReinforcementPush(
            "onReinforcementsSent",
            body => AddReinforcements([body]),
            "ReinforcementSentMessageTitle",
            "ReinforcementSentMessage"
        );
        OnPush("onRefreshReinforcementsSent", RefreshReinforcement);
    }

    private void OnReinforcementPush(string eventName, Action<JsonNode?> apply, string titleTerm, string textTerm) =>
        OnPush(
            eventName,
            body =>
            {
                // The state changes first, so the new troops are already in place when the
                // notification appears.
                apply(body);
                UINotification.Instance.ShowTerms(titleTerm, textTerm, "reinforce_icon");
            }
        );

    private static void RefreshEmbassy(JsonNode? body)
    {
        // This is a new object each time, so readers must fetch it from Game again rather than
        // keep the old one.
        Game.Instance.EmbassyDetails = new EmbassyBuildingDetails(body);
        UpdateReinforcements.Fire();
    }

    /// <summary>A reinforcement that is already held stays as it is.</summary>
    private static void AddReinforcements(IEnumerable<JsonNode?> sent)
    {
        var held = Game.Instance.ActiveReinforcements;
        foreach (var reinforcement in sent.Select(json => new ActiveReinforcement(json)))
            if (!held.ContainsKey(reinforcement.ID))
                held.Add(reinforcement.ID, reinforcement);
        UpdateMarchMenu.Fire();
    }

    /// <summary>A refresh without troops ends the reinforcement.</summary>
    private static void RefreshReinforcement(JsonNode? body)
    {
        var reinforcement = new ActiveReinforcement(body);
        // Removed first, because AddReinforcements skips an ID that is already held and would keep
        // the old count. A change from 500 troops to 300 thus replaces the entry; at 0 the empty
        // list adds nothing, but still fires UpdateMarchMenu.
        Game.Instance.ActiveReinforcements.Remove(reinforcement.ID);
        AddReinforcements(reinforcement.Troops > 0 ? [body] : []);
    }
}
