/*
 * Builds a card with a spinner and no button of its own, sorted above the splash and the preloader
 * but below the maintenance screen, as LoadingOrder ranks them.
 */
using static Zund.Engine.Ui;

namespace tovo.Net;

/// <summary>Covers the game while the server cannot be reached.</summary>
public static class ConnectionOverlay
{
    public static Node Build() =>
        Notice
            .Over(
                LoadingOrder.Connection,
                Notice.Card(
                    "error_icon",
                    Term("ConnectionProblemTitle"),
                    Term("ConnectionProblemDescription"),
                    LoadingIndicator.Spinner(96).Align(Align.Center)
                )
            )
            .Named("ConnectionOverlay");
}
