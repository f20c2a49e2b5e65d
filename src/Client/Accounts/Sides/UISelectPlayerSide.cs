/*
 * Lets the player join a side or change it. OnEnabled picks the panel, marks the player's own side
 * and starts the waving flag. A click leads to Choose, which asks for confirmation of a free first
 * choice or of using an item, or opens the store when the item is missing. A first choice goes to
 * the server and returns to OnSetPlayerSide, which closes the window and refreshes what depends on
 * the side; skipping takes the same way out.
 */
namespace tovo.Accounts;

/// <summary>North or South: the first choice is free, and every later one takes an item.</summary>
public sealed partial class UISelectPlayerSide : View
{
    public const string SkippedKey = "playerSideSelectionDisplayed";

    /// <summary>
    /// With six frames, one whole wave takes 0.84 seconds.
    /// </summary>
    private const double FlagFrameSeconds = 0.14;

    private static readonly Color ItemMissing = Color.Hex(0xFF7474);

    private UISelectPlayerSideButton chooseNorthSide = null!;
    private UISelectPlayerSideButton chooseSouthSide = null!;
    private Node changeStateHolder = null!;
    private Node initialStateHolder = null!;
    private Label useItemInfo = null!;
    private Button buyItemButton = null!;
    private Image cityPlayerSideFlag = null!;
    /// <summary>
    /// The item found by the last CheckItem, or null if the player owns none.
    /// </summary>
    private Item? changePlayerSideItem;
    private string _flagPrefix = "north";
    /// <summary>
    /// Counts up without wrapping; WaveFlag reduces it to a frame number.
    /// </summary>
    private int _flagFrame;

    public static bool IsShowing => Manager.uiLayers.Windows.IsShowing<UISelectPlayerSide>();

    public bool openFromUserProfile { get; set; }

    private static GameManager Manager => GameManager.Instance;
    private static User User => Game.Instance.User;

    /// <summary>Redraws what shows the side and does not follow it by itself, as the portraits do.</summary>
    public static void UpdateGraphics() => Manager.uiScripts.uiRecommendedQuestAdviser.UpdateAdviser();

    public void SetPlayerSideNorth() => Choose(PlayerSide.North);

    public void SetPlayerSideSouth() => Choose(PlayerSide.South);

    /// <summary>
    /// Saves that the choice was skipped and then finishes as a success. The side is still None, so
    /// the avatar check that follows changes nothing.
    /// </summary>
    public void SkipProcess()
    {
        Preferences.SetString(SkippedKey, "true");
        Preferences.Save();
        OnSetPlayerSide(true);
    }

    /// <summary>
    /// A player without a side matches neither button, so both stay open to choose.
    /// </summary>
    public void SetActiveSide()
    {
        Mark(chooseNorthSide, PlayerSide.North);
        Mark(chooseSouthSide, PlayerSide.South);

        static void Mark(UISelectPlayerSideButton button, PlayerSide side)
        {
            if (User.PlayerSide == side)
                button.SetSelected();
            else
                button.SetActive();
        }
    }

    /// <summary>
    /// A refusal leaves the window open for another try. On success, the window goes back only if
    /// it is still the current one, as another may have opened while the server was answering.
    /// </summary>
    public void OnSetPlayerSide(bool success)
    {
        if (!success)
            return;
        if (UIWindow.current == Node)
            UIWindow.GoBackClean();
        AfterProcess();
        User.CheckIfAvatarIsCorrect();
    }

    public void SetCityPlayerSideFlag(PlayerSide side)
    {
        // None has no flag, so the image is hidden; the prefix then falls back to "north" unseen.
        cityPlayerSideFlag.SetActive(side is PlayerSide.North or PlayerSide.South);
        (_flagPrefix, _flagFrame) = (side == PlayerSide.South ? "south" : "north", 0);
        // Shows frame 1 of the new side at once instead of waiting for the next tick.
        WaveFlag();
    }

    protected override void OnEnabled()
    {
        SwitchSelectAdviserPositions();
        changeStateHolder.SetActive(User.PlayerSide != PlayerSide.None);
        initialStateHolder.SetActive(User.PlayerSide == PlayerSide.None);
        SetActiveSide();
        KeepUpToDate(CheckItem);
        // Resets the prefix and the frame before the repeating wave starts.
        SetCityPlayerSideFlag(User.PlayerSide);
        Repeat(WaveFlag, FlagFrameSeconds, FlagFrameSeconds);
    }

    protected override void OnDisabled()
    {
        CancelInvoke(WaveFlag);
        // The side is read only while there is a user, since the window can also close after one
        // is gone. The event is logged at every closing, whether or not a choice was made.
        if (Game.Instance.HasUser)
            MetricsManager.LogEvent("SELECT_USER_SIDE", "Player Side", $"{User.PlayerSide}");
    }

    private static void ShowBuyItem() => Manager.StartRoutine(IOpenItemsStore());

    /// <summary>
    /// Runs on Manager because this window is itself cleared before the store opens.
    /// </summary>
    private static IEnumerator IOpenItemsStore()
    {
        yield return Wait.EndOfFrame;
        UIWindow.ShowClean(null);
        Manager.uiScripts.uiItems.ShowInStore(Localization.Get("ChangePlayerSideItemName"));
    }

    // Half of the players see each side first, so that neither is favoured.
    private void SwitchSelectAdviserPositions() =>
        (User.Id % 2 == 0 ? chooseNorthSide : chooseSouthSide).Node.MoveToFront();

    /// <summary>
    /// The counter is read before it is raised: 0 gives "north001", 5 gives "north006", and 6 gives
    /// "north001" again.
    /// </summary>
    private void WaveFlag() => cityPlayerSideFlag.SpriteName = $"{_flagPrefix}{_flagFrame++ % SideArt.Frames + 1:000}";

    /// <summary>
    /// Looks for the item among the owned ones, and offers the purchase only when it is missing.
    /// The text and its colour change together with the button.
    /// </summary>
    private void CheckItem()
    {
        var owned = Game.Instance.Items.GetMyItems(ItemsHandler.ItemCategory.Other);
        changePlayerSideItem = owned.Find(item => item is ItemChangePlayerSide);
        buyItemButton.SetActive(changePlayerSideItem == null);
        (useItemInfo.Term, useItemInfo.Color) =
            changePlayerSideItem == null
                ? ("ChangePlayerSideItemMissing", ItemMissing)
                : ("ChangePlayerSideUseItemInfo", Color.White);
    }

    private void Choose(PlayerSide side)
    {
        // Looks again at the moment of the click, so the branches below do not rely on an older
        // search.
        CheckItem();
        if (User.PlayerSide == PlayerSide.None)
            Ask("JoinSideFirst", () => Manager.SetPlayerSide((int)side, OnSetPlayerSide));
        else if (changePlayerSideItem is { } item)
            Ask("JoinSideAgain", () => CrossOver(item));
        else
            ShowBuyItem();

        // The question's term comes from the side, as in "JoinNorthQuestion"; join is handed over
        // as the action to confirm.
        void Ask(string consequence, Action join) =>
            UIGeneralModalWithConfirmation.AskTerms($"Join{side}Question", consequence, join);
    }

    /// <summary>
    /// Spends one item and hides the window at once. Unlike the first choice, no callback to
    /// OnSetPlayerSide is passed.
    /// </summary>
    private void CrossOver(Item item)
    {
        Manager.UseItem(item, 1);
        UIWindow.Hide(Node);
    }

    /// <summary>
    /// Sets the onboarding flag only if all three conditions hold: not opened from the profile,
    /// onboarding not completed, and no tutorial completion stored.
    /// </summary>
    private void AfterProcess()
    {
        UpdateGraphics();
        // A choice made before the tutorial holds back what would get in its way.
        if (
            !openFromUserProfile
            && !UIOnboarding.IsOnboardCompleted()
            && !Preferences.Has(UIManager.TutorialCompletedKey)
        )
            GameManager.isOnboardingActive = true;
    }
}
