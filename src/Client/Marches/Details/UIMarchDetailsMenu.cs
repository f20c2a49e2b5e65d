/*
 * Shows one march at a time and follows it until it is deselected. Enabling the menu starts IShow,
 * which waits for Manager.LastSelectedMarch to have a record, adopts it as SelectedMarch and fills
 * in the card and buttons. OnLateUpdate then refreshes the numbers each frame and rebuilds the
 * buttons when the march changes its type or begins or stops fighting. The menu lets go by setting
 * LastSelectedMarch to null; Hide does the actual leaving and returns the node to the pool.
 */
namespace tovo.UI;

/// <summary>Floats round the selected march: whose it is, its strength and its time, and what can be done with it.</summary>
public sealed partial class UIMarchDetailsMenu : ResourceLoaderHelper
{
    private const float HideSeconds = 0.4f;

    /// <summary>How far beyond the screen's edge it may go, as a share of the screen, before its march is let go.</summary>
    private const float Leeway = 0.2f;

    /// <summary>
    /// Set from Hide until Repool. IShow waits while it is true, so a menu on its way out does not
    /// take up a new march.
    /// </summary>
    private bool _isLeaving;
    /// <summary>
    /// The state the present buttons were chosen for, compared each frame to see whether they are
    /// out of date.
    /// </summary>
    private (March.Type Type, bool IsFighting) _shown;

    /// <summary>Keeps the map centred on the march.</summary>
    public bool FollowMarch { get; set; }
    public March? SelectedMarch { get; private set; }

    private static GameManager Manager => GameManager.Instance;

    public void Hide(bool force)
    {
        if (GameManager.isShuttingDown)
            return;
        (SelectedMarch, _isLeaving) = (null, true);
        // A menu that is not visible has nothing to animate, so it is switched off at once and
        // repooled with no delay, as with force.
        var isAnimated = Node.ActiveInHierarchy && !force;
        if (isAnimated)
            AnimateOut();
        else
            SetActive(false);

        // A tween, since its march may be switched off meanwhile, or be in the middle of that now.
        Tween.After(isAnimated ? HideSeconds : 0, Repool);
    }

    public void SetupStaticInfo(MarchCacheResource record)
    {
        userNameText.Text = record.GetDisplayName_RichText();
        avatarImage.Sprite = GetObject<Sprite>(
            record.IsScoutTypeMarch ? scoutAvatarSprite : MarchPortraits.Of(record.CommanderID)
        );
        flagImage.SetActive(CountryFlags.TryGet(record.CountryCode, out var flag));
        flagImage.Sprite = flag;
    }

    public void SetDynamicInfo(March march, MarchCacheResource record)
    {
        // Kinds of march that have a rider show that name in place of a number of troops.
        troopCountText.Text = MarchKind.Of(record.MarchType).Rider is { } rider
            ? Localization.Get(rider)
            : record.GetTroopCount();
        troopPowerSlider.Value = 1;
        // One second is added and the result is kept from going below zero: 4.3 s left is
        // formatted as 5.3, and -3 as 0.
        marchTimerText.Text = Utils.FormatTime(Math.Max(march.TimeLeft + 1, 0));
    }

    public void UpdateAndShowButtons(MarchCacheResource record)
    {
        HideButtons();
        buttonsArea.SetActive(true);
        // Has to be set before the buttons are chosen, because OfferOwnButtons reads IsFighting
        // from it.
        _shown = StateOf(record);
        if (record.Owner == March.MarchOwner.User)
            OfferOwnButtons(record.MarchType);
        else if (record is { Owner: March.MarchOwner.Alliance, MarchType: March.Type.Rally })
            ShowOff(secondButton, assistRallySprite);
        else if (record is { Owner: March.MarchOwner.Enemy, IsScoutTypeMarch: false })
        {
            ShowOff(firstButton, attackSprite);
            ShowOff(thirdButton, scoutSprite);
        }
        else
            buttonsArea.SetActive(false);
        StartButtonAnimation(ShowTrigger);
    }

    public void OnMarchSpeedupPressed()
    {
        // The march stays selected if it has no timer, since no speed-up window opened then.
        if (SelectedMarch is { } march && OwnMarches.OpenSpeedUps(march.ID))
            Manager.LastSelectedMarch = null;
    }

    public void OnMarchRecallPressed()
    {
        if (SelectedMarch is not { } march)
            return;
        // A rally is cancelled as a whole, without a recall item. In both cases the march is
        // deselected at once, before the player has answered.
        if (march.MarchType == March.Type.Rally)
            UIGeneralModalWithConfirmation.AskTerms(
                "Cancel",
                "CancelRallyMessage",
                () => OwnMarches.CancelOwnRally(),
                replacing: true
            );
        else
            OwnMarches.AskToRecall(march.ID, march.MarchState == March.State.Battle);
        Manager.LastSelectedMarch = null;
    }

    protected override void OnEnabled()
    {
        // Starts out transparent, since IShow may wait several frames for a march and the card
        // would show old contents until then.
        _canvasGroup.Alpha = 0;
        StartRoutine(IShow());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideButtons();
        FollowMarch = false;
    }

    protected override void OnLateUpdate()
    {
        // Covers both the wait before IShow has adopted a march and the time after Hide has
        // cleared it.
        if (SelectedMarch is not { CacheResource: { } record } march)
            return;
        if (FollowMarch && MarchManager.MayFollow)
            MapController.Instance.CenterGridPosition(march.CurrentPosition, smooth: false);
        SetDynamicInfo(march, record);

        // It may have begun to fight or turned for home meanwhile.
        if (StateOf(record) != _shown)
            UpdateAndShowButtons(record);

        // The viewport runs from 0 to 1, so with a leeway of 0.2 a menu at X = 1.15 stays while
        // one at 1.25 lets its march go. Either axis is enough, but only if this march is still
        // the selected one.
        var at = MapController.Instance.MapCamera.WorldToViewport(Node.Position);
        if (
            Manager.LastSelectedMarch?.ID == march.ID
            && at is { X: < -Leeway or > 1 + Leeway } or { Y: < -Leeway or > 1 + Leeway }
        )
            Manager.LastSelectedMarch = null;
    }

    private static void Offer(ButtonWithBkg button, string sprite, Action action, bool isOn = true)
    {
        button.Named(sprite).Setup(Sprites.Get(sprite), action, isOn);
        button.Node.GetInChildren<Label>()!.Term = Captions[sprite];
    }

    /// <summary>
    /// For actions that do not apply now: the button is set up as off and its action does nothing.
    /// </summary>
    private static void ShowOff(ButtonWithBkg button, string sprite) => Offer(button, sprite, () => { }, isOn: false);

    private (March.Type Type, bool IsFighting) StateOf(MarchCacheResource record) =>
        (record.MarchType, SelectedMarch?.MarchState == March.State.Battle);

    private IEnumerator IShow()
    {
        while (_isLeaving || Manager.LastSelectedMarch?.CacheResource == null)
            yield return null;
        SelectedMarch = Manager.LastSelectedMarch;
        _canvasGroup.Node.KillTweens();
        _canvasGroup.Fade(1, 0.2f);
        SetupStaticInfo(SelectedMarch.CacheResource);
        UpdateAndShowButtons(SelectedMarch.CacheResource);
    }

    private void OfferOwnButtons(March.Type type)
    {
        // Counts the items he owns as well as those in the store, and a fighting march cannot be
        // sped up at all.
        var hasSpeedUps = !_shown.IsFighting && Game.Instance.Items.GetMyAndStoreItemsMarchSpeedUp().Count > 0;
        // A scout gets the speed-up alone, in the middle, or no buttons at all.
        if (type.IsScouting())
        {
            buttonsArea.SetActive(hasSpeedUps);
            Offer(secondButton, speedupSprite, OnMarchSpeedupPressed);
        }
        else if (!type.IsReturning())
            OfferOutboundButtons(type, hasSpeedUps);
        else if (hasSpeedUps)
        {
            // On the way home nothing can be pressed here. Two buttons take the outer places, and
            // a single one takes the middle.
            ShowOff(firstButton, speedupSprite);
            ShowOff(thirdButton, campSprite);
        }
        else
            ShowOff(secondButton, campSprite);
    }

    private void OfferOutboundButtons(March.Type type, bool hasSpeedUps)
    {
        var isErrand = MarchKind.Of(type).Button == UIMarchMenuItem.MarchButtonType.Recall;
        // The camp button moves aside when the middle is needed for the speed-up, or when the
        // march's kind has Recall as its button. Recall keeps the right place and is off for a
        // joined rally.
        ShowOff(hasSpeedUps || isErrand ? firstButton : secondButton, campSprite);
        if (hasSpeedUps)
            Offer(secondButton, speedupSprite, OnMarchSpeedupPressed);
        Offer(thirdButton, recallSprite, OnMarchRecallPressed, isOn: type != March.Type.RallyJoin);
    }

    private void Repool()
    {
        // The tween may fire after the menu has been destroyed, and then there is nothing left to
        // return.
        if (!this.IsAlive())
            return;
        // Switching off comes first so that OnDisabled clears the buttons and FollowMarch. The
        // leaving flag is reset before the node is despawned, or the next use would wait in IShow
        // for ever.
        SetActive(false);
        _isLeaving = false;
        Node.SetParent(MapObjectReferences.Instance.Node);
        MapObjectReferences.Pool.Despawn(Node);
    }
}
