/*
 * Lets the player browse castle skins and put one on. LoadView makes a card per skin and centres
 * the worn one; scrolling or clicking changes centeredSkin, from which UpdateDetailsAndButtons
 * redraws the preview, the card states and the apply button. Applying asks the server, and only
 * its acceptance reaches ShowWorn, which changes the active skin and redraws the castle. Disabling
 * the tab destroys the cards, so late callbacks must cope with a null centeredSkin.
 */
using ButtonState = tovo.Construction.UICastleSkinButton.ButtonState;

namespace tovo.Construction;

/// <summary>A carousel of the castle's skins, with the centred one shown large and ready to apply.</summary>
public sealed partial class UICastleTabSkins : View
{
    private readonly List<UICastleSkinButton> skinButtons = [];
    private SpirtePresenter imagePresenter = null!;
    private Label title = null!;
    private Label duration = null!;
    private Label bonusesTitle = null!;
    private ItemAttributeSimple bonusRow = null!;
    private ItemAttributeSimple counterBonusRow = null!;
    private ScrollView centerOnChildGrid = null!;
    private Node buttonsGrid = null!;
    private Button applyButton = null!;
    private UICastleSkinButton? centeredSkin;

    private static ActiveSkin Worn => Game.Instance.ActiveSkin;

    /// <summary>The stage of the castle's own picture, "1" to "6".</summary>
    public static string SelectDefaultCastleSkinSprite() =>
        $"{(int)CityManager.StageAt(Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE))}";

    public void LoadView()
    {
        ClearView();
        // Skins the player has run out of are listed too; their cards turn grey and cannot be
        // applied.
        var skins = Game.Instance.Items.GetMyItems("castleSkin", includeEmpties: true).OfType<ItemCastleSkin>();
        foreach (var skin in skins.Where(skin => ActiveSkin.HasPicture(skin.Id)).Prepend(new()))
            skinButtons.Add(CreateSkinButton(skin));
        // The prepended blank item means the list is never empty, so the first card is there to
        // fall back on when the worn skin has no picture and hence no card.
        centeredSkin = skinButtons.Find(button => Worn.IsAsItem(button.Item)) ?? skinButtons[0];
        UpdateDetailsAndButtons();
        StartRoutine(InitialCenterButton());
    }

    public void ClearView()
    {
        CancelInvoke(UpdateTimers);
        centeredSkin = null;
        skinButtons.Clear();
        // The cards are left alone while the game shuts down.
        if (!GameManager.isShuttingDown)
            buttonsGrid.DestroyChildren();
    }

    public void OnButtonCentered(Node centered)
    {
        // Runs even if the same card is centred again, because the strip must be evened out after
        // each scroll.
        KeepInMiddle(centered);
        if (centered.Get<UICastleSkinButton>() is not { } button || button == centeredSkin)
            return;
        centeredSkin = button;
        UpdateDetailsAndButtons();
    }

    /// <summary>
    /// Focus must come before the last line, which reads the state it sets. The apply button ends
    /// up disabled for the worn skin and for one with an amount of 0.
    /// </summary>
    public void UpdateDetailsAndButtons()
    {
        if (centeredSkin == null)
            return;
        LoadAttributes(centeredSkin.Item);
        foreach (var button in skinButtons)
            button.Focus(button == centeredSkin);
        applyButton.Interactable = centeredSkin is { State: not ButtonState.Active, IsAvailable: true };
    }

    public void OnApplySkinButton()
    {
        if (centeredSkin is not { } chosen)
            return;
        // A permanent skin is replaced straight away, while a temporary one still has time to
        // lose, so the player must confirm.
        if (Worn.IsPermanent)
        {
            Apply();
            return;
        }
        UIGeneralModalWithConfirmation.Ask(
            Localization.Get("Warning"),
            $"[000000]{Localization.Get("CastleSkinReplaceWarning")}\n\n[981212]{Localization.Get("CastleSkinReplaceWarning2")}",
            Apply
        );

        // Uses the card captured at the press, not centeredSkin, which may change before the
        // confirmation or the server's answer.
        void Apply() =>
            GameManager.Instance.UseCastleSkin(
                chosen.Item.IsDefaultSkin ? null : chosen.Item.Id,
                () => ShowWorn(chosen)
            );
    }

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.CastleSkinExpired.Subscribe(UpdateDetailsAndButtons));
        LoadView();
        KeepUpToDate(CountSkins);
    }

    /// <summary>
    /// Copies the owned amounts into the cards. The default look is skipped, as it is available
    /// without being owned. The apply button is worked out again because an amount may have reached
    /// or left 0.
    /// </summary>
    private void CountSkins()
    {
        foreach (var button in skinButtons.Where(button => !button.Item.IsDefaultSkin))
        {
            button.Item.Amount = Game.Instance.Items.GetItemsNoOwned(button.Item.IntegerId);
            button.Set(button.State, button.Item);
        }
        applyButton.Interactable = centeredSkin is { State: not ButtonState.Active, IsAvailable: true };
    }

    protected override void OnDisabled() => ClearView();

    // The carousel may have moved on, or the window closed, since the skin was asked for.
    private void ShowWorn(UICastleSkinButton applied)
    {
        // The skin changes first, since the card states, the countdown and the castle's redraw all
        // read the active skin.
        Worn.ChangeSkin(applied.Item.IsDefaultSkin ? null : applied.Item.Id);
        if (applied.IsAlive())
            applied.Consume();
        UpdateDetailsAndButtons();
        GameManager.Instance.RefreshCastleSkin();
        SoundManager.Instance.PlayCompleteActionSound();
    }

    private UICastleSkinButton CreateSkinButton(ItemCastleSkin skin)
    {
        var button = Node.With<UICastleSkinButton>(NameOf(skin)).In(buttonsGrid);
        // A click only scrolls; the carousel's Centered event then makes the card the chosen one.
        button.OnClick(() => centerOnChildGrid.CenterOn(button, animate: true));
        button.Set(ButtonState.Idle, skin);
        return button;
    }

    // The skins go round: cards move from one end to the other, so the strip has no empty side.
    private void KeepInMiddle(Node card)
    {
        // With 5 cards the middle index is 2. A card at index 0 gives 2 steps, so the last card
        // goes to the start twice; one at index 4 gives -2, so the first goes to the end twice.
        var steps = buttonsGrid.ChildCount / 2 - card.SiblingIndex;
        for (var i = 0; i < steps; i++)
            buttonsGrid.Children[^1].MoveToBack();
        for (var i = 0; i > steps; i--)
            buttonsGrid.Children[0].MoveToFront();
        // Moves the strip by as many card widths as cards changed ends, so the centred card does
        // not jump on screen.
        centerOnChildGrid.Shift(new Vector2(steps * (UICastleSkinButton.Width + Theme.SmallGap), 0));
    }

    private IEnumerator InitialCenterButton()
    {
        // The cards were created in this frame, so centring waits for its end; by then the tab may
        // have been cleared.
        yield return Wait.EndOfFrame;
        if (centeredSkin != null)
            centerOnChildGrid.CenterOn(centeredSkin);
    }

    /// <summary>
    /// A skin type "winter" would look up "CastleSkinWinterName".
    /// </summary>
    private static string NameOf(ItemCastleSkin skin) =>
        Localization.Get(skin.IsDefaultSkin ? "Default" : $"CastleSkin{skin.SkinType.FirstCharToUpper()}Name");

    private void LoadAttributes(ItemCastleSkin skin)
    {
        var hasBonus = skin.BonusValue != 0;
        bonusesTitle.Term = hasBonus ? "Bonuses" : "NoBonuses";
        bonusRow.SetActive(hasBonus);
        counterBonusRow.SetActive(hasBonus);
        if (hasBonus)
        {
            bonusRow.Set(Bonuses.GetBonusLocalizedName(skin.BonusType), skin.BonusValue);
            // The counter bonus is the same value negated: a bonus of 10 comes with -10 here.
            counterBonusRow.Set(Bonuses.GetBonusLocalizedName(skin.CounterBonusType), -skin.BonusValue);
        }
        title.Text = NameOf(skin);
        imagePresenter.ShowSingle(BuildingPicture.Of(skin), animated: true);

        // Stops the countdown of the skin shown before, which would otherwise overwrite this one's
        // duration. Only the worn temporary skin counts down; others show their fixed duration.
        CancelInvoke(UpdateTimers);
        if (Worn.IsAsItem(skin) && !Worn.IsPermanent)
            Repeat(UpdateTimers, 0.001, 1);
        else
            ShowDuration(skin);
    }

    private void UpdateTimers() =>
        duration.Text = Localization.Fact("TimeLeft", Utils.FormatTime(Utils.GetTimeLeft(Worn.ExpireDate)));

    private void ShowDuration(ItemCastleSkin skin) =>
        duration.Text = skin.IsPermanent
            ? Localization.Get("CastleSkinPermanent")
            : Localization.Fact("Duration", Utils.FormatTimeFriendly(skin.Quantity));
}
