/*
 * Builds the box for a connection notice, either from ready labels or from localisation terms. Ask
 * goes another way: it resolves its terms to text at once and hands them to NativeDialog.
 * ConnectionProblem only returns a node, which the caller has to place and remove.
 */
namespace tovo.Net;

/// <summary>The look shared by the notices about the connection.</summary>
public static class Notice
{
    /// <summary>
    /// No close handler is given, so the way out has to come from the actions or from the caller.
    /// </summary>
    public static Node Box(string icon, Label title, Label message, Node actions) =>
        Theme.DialogBox(
            title,
            onClose: null,
            Theme.Icon(icon, 180).Align(Align.Center),
            message.Centered().Margin(bottom: Theme.Gap),
            actions
        );

    public static Node Box(string icon, string titleTerm, string messageTerm, Node actions) =>
        Box(icon, Theme.Title(titleTerm), Theme.Body(messageTerm), actions);

    /// <summary>Opens a one-button dialog above everything else.</summary>
    public static void Ask(
        string titleTerm,
        string messageTerm,
        string buttonTerm,
        Action pressed,
        string icon = "error_icon"
    ) =>
        NativeDialog.Show(
            icon,
            Localization.Get(titleTerm),
            Localization.Get(messageTerm),
            Localization.Get(buttonTerm),
            pressed
        );

    /// <summary>Covers the game while the server cannot be reached.</summary>
    public static Node ConnectionProblem() =>
        Theme.Scrim(
            Box(
                "error_icon",
                "ConnectionProblemTitle",
                "ConnectionProblemDescription",
                Theme.Spinner(96).Align(Align.Center)
            )
        );
}
