/*
 * Shows a gold or an elixir icon in a round frame that lets taps through.
 */
namespace tovo.City;

/// <summary>The plain collect notice that the status bubble has superseded.</summary>
public sealed class BaseItemCollectNotificationUIScript : View
{
    private Image GoldIcon = null!;
    private Image ElixirIcon = null!;

    /// <summary>
    /// The match is exact, and any other type hides both icons.
    /// </summary>
    public void SetIcon(string type)
    {
        GoldIcon.SetActive(type == "gold");
        ElixirIcon.SetActive(type == "elixir");
    }

    protected override Node Build() =>
        Ui.Stack(GoldIcon = Theme.Icon("gold_l", 56), ElixirIcon = Theme.Icon("heal_icon", 56))
            .Background("frame_circle")
            .Size(88)
            .IgnoresInput();
}
