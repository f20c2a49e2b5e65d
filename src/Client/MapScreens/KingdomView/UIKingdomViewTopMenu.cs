/*
 * Carries out the menu's jumps and opens and closes the list of places. Most jumps work out a grid
 * position and pass it to JumpTo, which centres the map, closes the list and announces the
 * coordinates; landmarks are only announced. While the menu is enabled, it listens for presses,
 * windows and screens that should close the list.
 */
namespace tovo.MapScreens;

/// <summary>The map's own menu: the full-screen mode, and jumps to notable places.</summary>
public sealed partial class UIKingdomViewTopMenu : View
{
    private int focusedLandmarkIndex;

    private static User Me => Game.Instance.User;

    /// <summary>Tells where the next of the kingdom's landmarks lies.</summary>
    public void JumpToLandmark()
    {
        UIModal.Instance.HideAll();
        // Wrapped before use: with 4 landmarks the index runs from 0 to 3, is left at 4, and
        // becomes 0 on the next press.
        focusedLandmarkIndex %= Game.KingdomLandmarks.Length;
        var landmark = Game.KingdomLandmarks[focusedLandmarkIndex++];
        Announce(Me.DisplayKingdomId, landmark.DisplayCoordinates, landmark.Name);
    }

    public void JumpToWarZone()
    {
        UIModal.Instance.HideAll();
        JumpTo(WarZone.GetCenterGridCoordinates(Me.MyOrOriginalRealKingdom));
    }

    public void JumpToKvkWonder()
    {
        UIModal.Instance.HideAll();
        // Without such an event the map stays put, though the modals are closed by now.
        if (Game.Instance.FindEvent<KvKGameEvent>() is { } war)
            JumpTo(WarZone.GetCenterGridCoordinates(war.OtherKingdom));
    }

    /// <summary>
    /// Leaves open modals alone, unlike the other jumps.
    /// </summary>
    public void CenterOnCastle() => JumpTo(Me.GridPosition);

    public void UpdateKvKButton() => jumpToKvKButton.SetActive(Game.Instance.FindEvent<KvKGameEvent>() != null);

    public void OpenBookmarksWindow()
    {
        UIWindow.ShowClean(null);
        UIWindow.ShowClean(GameManager.Instance.uiWindows.uiBookmarksWindow);
    }

    /// <summary>False when the list of places is not open.</summary>
    public bool ClosePlaces()
    {
        // A list that is switched on under a hidden parent counts as closed, yet it is switched
        // off all the same.
        var wasOpen = _places.ActiveInHierarchy;
        _places.SetActive(false);
        return wasOpen;
    }

    // A press beside the list closes it, and so does a page that comes by itself.
    protected override void OnEnabled()
    {
        // The places button is inside backgroundHolder too. If a press on it closed the list,
        // TogglePlaces would open it again at once. A null press counts as outside.
        WhileEnabled(Input.Pressed.Subscribe(pressed => CloseUnless(pressed?.IsWithin(backgroundHolder.Node) == true)));
        WhileEnabled(UIWindow.OpenWindow.Subscribe(() => CloseUnless(false)));
        WhileEnabled(GameManager.Instance.ScreenManager.onScreenShow.Subscribe(_ => CloseUnless(false)));
    }

    /// <summary>
    /// The next use begins at the first landmark with the list closed, and a fade cut short here
    /// cannot leave IsAnimatingFade set.
    /// </summary>
    protected override void OnDisabled()
    {
        (focusedLandmarkIndex, IsAnimatingFade) = (0, false);
        _places.SetActive(false);
    }

    private void CloseUnless(bool isInUse)
    {
        if (!isInUse)
            ClosePlaces();
    }

    private void TogglePlaces()
    {
        // The event may have begun or ended since the list was last open.
        UpdateKvKButton();
        _places.SetActive(!_places.Active);
    }

    private void JumpTo(Vector2 position)
    {
        // Without a map only the camera move is skipped; the coordinates are still announced.
        if (MapController.HasInstance)
        {
            MapManager.Instance.FreeCloseView();
            MapController.Instance.CenterGridPosition(position, smooth: false);
        }
        _places.SetActive(false);
        // The kingdom comes from the position, so a jump into the enemy's kingdom shows that
        // number and not the player's own.
        Announce(KingdomsHandler.GetDisplayKingdomId(position), KingdomsHandler.GetDisplayGridPosition(position));
    }

    private void Announce(int kingdom, Vector2 shown, string? place = null) =>
        coordinatesNotification.ShowCoordinatesNotification($"{kingdom}", $"{shown.X}", $"{shown.Y}", place);
}
