namespace tovo.Accounts;

/// <summary>The player's choice for one kind of push notification.</summary>
public class PushSettingsItem(uint categoryId, string valueString, uint itemId)
{
    public const int Off = 0;
    public const int TextOnly = 1;
    public const int On = 2;

    public uint CategoryId { get; } = categoryId;
    public uint ItemId { get; } = itemId;
    public int Value { get; private set; } =
        valueString switch
        {
            "on" => On,
            "off" => Off,
            _ => TextOnly,
        };
    public bool Modified { get; set; }

    public string Title => Localization.Get($"PushTitle{ItemId}");
    public string Description => Localization.Get($"PushDescription{ItemId}");
    public string Icon => $"push_{ItemId}";

    /// <summary>Sends it at once: the game may be closed with the page open.</summary>
    public void UpdateValue(int value)
    {
        (Value, Modified) = (value, true);
        GameManager.SendPushSettings();
    }

    public string GetStringValue() =>
        Value switch
        {
            Off => "off",
            TextOnly => "textOnly",
            _ => "on",
        };
}
