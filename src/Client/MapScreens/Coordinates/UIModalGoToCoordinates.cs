/*
 * Reads the typed coordinates, moves the map and announces the new place. The fields are reset
 * whenever the dialog is enabled and checked while the player types; GoToCoordinates reads them
 * once more before it acts.
 */
namespace tovo.MapScreens;

/// <summary>Takes the map to coordinates that the player types.</summary>
public sealed partial class UIModalGoToCoordinates : View
{
    private static UICoordinatesNotification coordinatesNotification =>
        GameManager.Instance.uiScripts.uiKingdomViewTopMenu.coordinatesNotification;

    public void GoToCoordinates()
    {
        // One unreadable field is enough to stop here, before the map moves.
        if (Read(xInput) is not { } x || Read(yInput) is not { } y || Read(kingdomInput) is not { } k)
        {
            errorOutput.Text = Localization.Get("EnterValidCoordinates");
            return;
        }
        errorOutput.Text = "";
        // This also tells the player of a kingdom that does not exist, in a modal that must stay.
        GameManager.Instance.GoToMapCoordinates(x, y, k);
        // Returning here also avoids announcing a place that the map did not go to.
        if (!GameManager.CanGoToKingdom(k))
            return;
        UIModal.Instance.HideAll();
        coordinatesNotification.ShowCoordinatesNotification($"{k}", $"{x}", $"{y}");
    }

    /// <summary>
    /// Offers the player's own kingdom as a start, or an empty field while there is no user.
    /// </summary>
    protected override void OnEnabled() =>
        (xInput.Text, yInput.Text, kingdomInput.Text, errorOutput.Text) = (
            "",
            "",
            Game.Instance.HasUser ? $"{Game.Instance.User.DisplayKingdomId}" : "",
            ""
        );

    /// <summary>
    /// Zero is valid. Empty, negative or overflowing text gives null.
    /// </summary>
    private static int? Read(TextField input) => int.TryParse(input.Text, out var value) && value >= 0 ? value : null;

    private void CheckMaxCoordinate(TextField input)
    {
        // Counting starts at 0, so a width of 100 would make 99 the last x.
        var limit = (input == xInput ? KingdomsHandler.KingdomWidth : KingdomsHandler.KingdomHeight) - 1;
        if (input.Number > limit)
            input.Text = $"{limit}";
    }
}
