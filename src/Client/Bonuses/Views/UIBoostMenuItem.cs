/*
 * Fills one row from a boost's name or from an alliance bonus. Both ways start with Reset, because
 * BoostMenu reuses its rows; then Describe sets icon and texts, Offer shows the button and
 * RunUntil starts the countdown. The countdown consists of _end and a repeated Tick, which cancels
 * itself once the time is over and is also cancelled by Reset and OnDisabled. Supplies, castle
 * skin and builder read their state from Game.Instance, while the other boosts use the Booster
 * that is passed in.
 */
namespace tovo.Boosts;

/// <summary>A row of a boosts menu: what the boost does, how long it still runs, and the way to more of it.</summary>
public sealed partial class UIBoostMenuItem : View
{
    internal const string BuilderCategory = "builder";
    internal const int SecondBuilder = 2;

    private const int redLimitSeconds = 900;
    private const int yellowLimitSeconds = 3600;
    private const int arenaRedLimitSeconds = 30;
    private const int arenaYellowLimitSeconds = 90;
    private const string UnknownTitle = "The boost who shall not be named";
    private const string UnknownDescription = "We don't talk about these boosters. It's forbidden!";

    internal static readonly Color greenColor = Color.Hex(0x00FF00);
    internal static readonly Color yellowColor = Color.Hex(0xFFEB04);
    internal static readonly Color redColor = Color.Hex(0xFF0000);

    private IconSlot boostIcon = null!;
    private Label boostTitle = null!;
    private Label boostInfo = null!;
    private Label boostBonus = null!;
    private Label boostTimeLeftLabel = null!;
    private Node activesContainer = null!;
    private Node timeLeftBackgorund = null!;
    private Button getItemsButton = null!;

    /// <summary>On the server's clock, so that the countdown is right after a pause.</summary>
    private DateTime _end;

    private static Game Player => Game.Instance;

    public void SetValuesBoost(string boostName, Booster? activeBoost)
    {
        Reset();
        // Supplies and the castle skin come first because they write their own texts. The others
        // find theirs by name: a boost called "x" uses the terms "xTitle" and "xDescription".
        if (SuppliesSlotOf(boostName) is { } slot)
            SetSupplies(slot);
        else if (boostName == ActiveSkin.BoosterName)
            SetCastleSkin();
        else
        {
            Describe(
                boostName,
                TextOr(boostName + "Title", UnknownTitle),
                TextOr(boostName + "Description", UnknownDescription)
            );
            if (boostName.Contains("builderSlot"))
                SetBuilder();
            else
                SetBoost(boostName, activeBoost);
        }
    }

    public void SetAllianceBonus(BonusType type, int value)
    {
        Reset();
        // A type beyond the end of the list gets an empty name, and the row is then titled
        // UnknownTitle.
        var name = Bonuses.Names.ElementAtOrDefault((int)type) ?? "";
        Describe(
            Bonuses.GetBonusImageDetails((int)type)?.imageName,
            name.Length > 0 ? name : UnknownTitle,
            TextOr("MiniWonderActiveBuffDescription", UnknownDescription)
                .Replace("{BONUS_TYPE}", name)
                .Replace("{PERCENT}", $"{value}")
        );
        // Has to follow Reset, which sets the frame for no rarity.
        boostIcon.Frame.SpriteName = IconSlot.FrameOf(ItemRarity.Rare);
    }

    /// <summary>
    /// Null means that the boost isn't a supplies slot; callers use this as their test for
    /// supplies.
    /// </summary>
    internal static int? SuppliesSlotOf(string boostName) =>
        boostName switch
        {
            "suppliesSlot1" => 1,
            "suppliesSlot2" => 2,
            _ => null,
        };

    internal static bool IsUnlocked(int suppliesSlot) => UIHeroSupplies.IsUnlocked(suppliesSlot);

    internal static bool Owns(string category) => Player.Items.GetMyItems(category, includeEmpties: false).Count > 0;

    /// <summary>
    /// The limits themselves belong to the calmer colour. In the main game 899 seconds are red, 900
    /// yellow and 3600 green; in the battle royale 29 are red, 30 yellow and 90 green.
    /// </summary>
    internal static Color UrgencyOf(float secondsLeft, GameType game)
    {
        var (redLimit, yellowLimit) =
            game == GameType.MainGame
                ? (redLimitSeconds, yellowLimitSeconds)
                : (arenaRedLimitSeconds, arenaYellowLimitSeconds);
        return secondsLeft < redLimit ? redColor
            : secondsLeft < yellowLimit ? yellowColor
            : greenColor;
    }

    protected override void OnDisabled() => CancelInvoke();

    /// <summary>
    /// A missing term and one with an empty text both give the fallback.
    /// </summary>
    private static string TextOr(string term, string fallback) =>
        Localization.TryGet(term, out var text) && text.Length > 0 ? text : fallback;

    private static void ShowItems(string typeName)
    {
        var list = GameManager.Instance.uiScripts.uiShowItems;
        if (GameManager.gameType == GameType.MainGame)
            list.ShowBoostItems(typeName);
        else
            list.ShowArenaBoostItems(typeName);
    }

    /// <summary>
    /// For a locked slot the player is asked first, and OpenUniversity is the action on agreement.
    /// </summary>
    private static void OpenSupplies(int slotId)
    {
        if (IsUnlocked(slotId))
            GameManager.Instance.uiScripts.uiHeroCategorySuppliesWindow.ShowCategories(slotId);
        else
            UIGeneralModalWithConfirmation.AskTerms("Warning", "ResearchEquipmentSlotNotification", OpenUniversity);
    }

    private static void OpenUniversity() =>
        GameManager.Instance.uiScripts.uiMoreMenu.OpenBuildingView(BuildingsTypes.UNIVERSITY, forceClean: true);

    /// <summary>
    /// Has to come before a row is filled. A Tick left from the previous boost would go on writing
    /// its countdown, and the bonus and the button are shown again only by the boosts that have
    /// them.
    /// </summary>
    private void Reset()
    {
        CancelInvoke();
        ShowActive(false);
        boostBonus.SetActive(false);
        getItemsButton.SetActive(false);
    }

    private void Describe(string? icon, string title, string description) =>
        (boostIcon.Icon.SpriteName, boostTitle.Text, boostInfo.Text) = (icon, title, description.WrapRightToLeft(40));

    private void Offer(Action action) => getItemsButton.Hidden(false).Clicked.Set(action);

    private void SetBoost(string name, Booster? running)
    {
        // The kingdom pass gets no button, so the one that Reset has hidden stays hidden.
        if (name != nameof(Booster.CustomBoosters.kingdomPassBooster))
            Offer(() => ShowItems(name));
        if (running == null)
            return;
        boostBonus.Hidden(running.BonusValue == 0).Text = Utils.FormatPercent(running.BonusValue);
        // TimeLeft is a span, so it is turned into a moment: with 90 seconds left at 12:00:00 the
        // end is 12:01:30, and Tick measures against that.
        RunUntil(running.IsPermanent ? null : Player.CurrentUtcTime.AddSeconds(running.TimeLeft));
    }

    private void SetSupplies(int slotId)
    {
        Offer(() => OpenSupplies(slotId));
        // An empty slot and one whose supply isn't active look the same: a placeholder without a
        // countdown. The button is offered before this test, so both cases have it.
        if (Player.HeroCurrentSupplies.FindPlaced(slotId) is not { IsActive: true } supply)
        {
            Describe(
                "supplies_placeholder",
                Localization.Get("BoostersSupplySlotNotEquippedTitle", ("SUPPLY_SLOT_NUMBER", slotId)),
                Localization.Get("BoostersSupplySlotNotEquippedDescription")
            );
            return;
        }
        Describe(supply.Definition.IconName, supply.Definition.LocalizedName, Utils.FormatLevel(supply.CurrentLevel));
        // FinishAt counts seconds from the Unix epoch, unlike TimeLeft in SetBoost, which counts
        // from now.
        RunUntil(DateTime.UnixEpoch.AddSeconds(supply.FinishAt));
    }

    private void SetCastleSkin()
    {
        var (skin, description) = (Player.ActiveSkin, Localization.Get("CastleSkinItemDescription"));
        Offer(BuildingScreens.OpenCastleSkins);
        // Without a skin item the row shows the picture of a blank ItemCastleSkin and no
        // countdown, but keeps its button.
        if (skin.Item is not { } item)
        {
            Describe(BuildingPicture.Of(new ItemCastleSkin()), Localization.Get("CastleSkinTabSkin"), description);
            return;
        }
        Describe(item.GetIconSpriteName(), item.GetTitle(), description);
        RunUntil(skin.IsPermanent ? null : skin.ExpireDate);
    }

    private void SetBuilder()
    {
        // Countdown and button don't depend on each other: a builder can be running with no items
        // left, or items can be there with no builder running. An expiry in the past is harmless,
        // as the first Tick hides the countdown again.
        if (Player.BuilderSlots.Builders.TryGetValue(SecondBuilder, out var expiry))
            RunUntil(expiry);
        if (Owns(BuilderCategory))
            Offer(() => ShowItems(BuilderCategory));
    }

    /// <param name="end">None for a permanent boost.</param>
    private void RunUntil(DateTime? end)
    {
        ShowActive(true);
        if (end == null)
        {
            ShowTime(Localization.Get("CastleSkinPermanent"), greenColor);
            return;
        }
        _end = end.Value;
        // Repeat has to come before the direct call of Tick. If the end has already passed, that
        // call cancels the repetition; the other way round it would start after the cancel. The
        // direct call also fills the label at once.
        Repeat(Tick, 1, 1);
        Tick();
    }

    private void Tick()
    {
        // Rounded to whole seconds, and 0 is still shown. At 0.4 seconds past the end the result
        // is 0 and the row stays active; at 0.6 it is -1 and the countdown goes.
        var left = (float)Math.Round((_end - Player.CurrentUtcTime).TotalSeconds);
        if (left >= 0)
            ShowTime(Localization.Fact("TimeLeft", Utils.FormatTime(left)), UrgencyOf(left, GameManager.gameType));
        else
        {
            CancelInvoke();
            ShowActive(false);
        }
    }
}
