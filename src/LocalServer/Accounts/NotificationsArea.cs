/*
 * Stores a player's changed notification settings by kind, and sends them with the initial state
 * under "device", which sits beside "player" at the root of the message.
 */
namespace Zund.LocalServer.Accounts;

/// <summary>Keeps which notifications a player wants. This server delivers none.</summary>
public sealed class NotificationsArea : Area
{
    public sealed class NotificationChoices
    {
        /// <summary>Only what the player has changed; all else is "on".</summary>
        public Dictionary<string, string> ByKind { get; set; } = [];
    }

    private const int LastKind = 99;

    public override void Register(Registry on) => on.Route("city.cityHandler.changePushNotificationSettings", Change);

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Root["device"] = Wire.ToJson(
            new { pushNotificationSettings = player.Find<NotificationChoices>()?.ByKind ?? [] }
        );

    private static void Change(Request request)
    {
        var changes = request.Object("pushNotificationSettings");
        foreach (var key in changes.Keys)
        {
            var (kind, choice) = (Fields.ToInt(key), changes.Text(key));
            // No kind above LastKind and no other choice is stored. The key is written anew from
            // the parsed number, so that two spellings of one number share an entry.
            Require(kind <= LastKind && choice is "on" or "off" or "textOnly");
            request.Player.Get<NotificationChoices>().ByKind[$"{kind}"] = choice;
        }
    }
}
