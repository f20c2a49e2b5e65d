namespace tovo.Core;

public partial class GameManager
{
    // The notifications that the player can switch, by category, in the order in which the settings list them.
    private static readonly uint[][] PushItemsByCategory =
    [
        [8, 9, 14, 15, 17, 20],
        [2, 5, 6, 7, 18, 19],
        [1, 4, 10],
        [42, 43],
    ];

    /// <summary>The answer is not looked at: the items stay marked, and go again with the next change.</summary>
    public void ChangePushNotificationSettings(PushSettingsItem[] modifiedItems) =>
        StartRoutine(IChangePushNotificationSettings(modifiedItems));

    internal static void SendPushSettings()
    {
        if (Game.Instance.HasUser)
            Instance.ChangePushNotificationSettings([.. Game.Instance.PushSettings.Where(item => item.Modified)]);
    }

    private static void LoadDevice(JsonNode data) =>
        CreatePushSettingsObject(data.GetValue("device").GetValue("pushNotificationSettings"));

    private static void CreatePushSettingsObject(JsonNode? settings) =>
        Game.Instance.PushSettings = [
            .. PushItemsByCategory.SelectMany(
                (items, index) =>
                    items.Select(id => new PushSettingsItem((uint)index + 1, settings.Text($"{id}", "on"), id))
            ),
        ];

    private IEnumerator IChangePushNotificationSettings(PushSettingsItem[] modifiedItems)
    {
        var changes = new JsonObject();
        foreach (var item in modifiedItems)
            changes[$"{item.ItemId}"] = item.GetStringValue();
        yield return Server.Ask(this, response => m_RequestManager.ChangePushNotificationSettings(response, changes));
    }
}
