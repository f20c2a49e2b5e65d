/*
 * Holds the rally times on offer and builds a dialog with one button for each. A press passes the
 * minutes to the caller's callback; closing the dialog is left to the caller.
 */
namespace tovo.Marches;

/// <summary>The times that a rally may take to muster, and the dialog that offers them.</summary>
internal static class RallyTimes
{
    /// <summary>
    /// In minutes. The first entry is also the default, so reordering changes it.
    /// </summary>
    public static readonly int[] Minutes = [5, 15, 30, 60, 480];

    public static int Default => Minutes[0];

    public static Node Dialog(Action<int> chosen, Action onClose) =>
        Theme.Dialog(
            "Rally",
            onClose,
            Ui.Row(Theme.Gap, Theme.Icon("rally_icon", 170), Theme.Body("RallyTimeDescription").Grow()),
            Ui.Column(Theme.SmallGap, [.. Minutes.Select(minutes => Option(minutes, chosen))])
        );

    private static Node Option(int minutes, Action<int> chosen) =>
        Theme
            .Button(
                Ui.Row(
                    Theme.SmallGap,
                    Theme.Icon("icon_hourglass", 52),
                    Theme.ButtonText().Worded(() => Describe(minutes))
                ),
                () => chosen(minutes),
                Tone.Blue
            )
            .Width(560)
            .Named($"Rally Time {minutes}");

    /// <summary>
    /// 30 reads as minutes, 60 as one hour and 480 as 8 hours. The division drops a remainder, so
    /// an entry of 90 would read as 1.
    /// </summary>
    private static string Describe(int minutes) =>
        minutes < 60
            ? Utils.FormatQuantity(minutes, "Minutes")
            : Utils.FormatQuantity(minutes / 60, minutes == 60 ? "Hour" : "Hours");
}
