namespace tovo.Accounts;

/// <summary>Draws the dialogs of the stand-in services above the game, and delivers their answers.</summary>
public sealed partial class StandInView : Component
{
    private StandInSheet? _shown;

    /// <summary>A sheet is up, and the back key is its own.</summary>
    public static bool IsOpen => Desk?.Current != null;

    private static StandInDesk? Desk => PhoneServices.Current.StandIns;

    // Late, so that the game's own handling of the back key still finds the sheet open.
    protected override void OnLateUpdate()
    {
        if (Desk is not { } desk)
            return;
        if (Input.EscapePressed && NativeDialog.Current == null)
            desk.Answer();
        desk.Deliver();
        if (ReferenceEquals(desk.Current, _shown))
            return;
        Node.DestroyChildren();
        if ((_shown = desk.Current) is { } sheet)
            Ui.Canvas(LoadingOrder.Services).With(Build(sheet)).In(Node);
    }

    private static void Dismiss() => Desk?.Answer();

    private static void Copy(string text)
    {
        Clipboard.Text = text;
        Dismiss();
        UINotification.Instance.ShowTerms("StandInCopiedTitle", "StandInCopied", "icon_copy");
    }
}
