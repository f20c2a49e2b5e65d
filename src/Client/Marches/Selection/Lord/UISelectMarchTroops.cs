/*
 * Runs the window in which troops are picked for a march, a rally or a saved preset.
 * ShowSelectMarchTroops stores the order in fields and then shows the window; OnEnabled fills the
 * controls from those fields and registers the refreshes that follow the game's state. The
 * overrides give the base class this window's figures, such as march size, speed, load and finish.
 * Permit decides whether the march may go, and Send passes it on as a rally or through the base
 * class. OnDisabled clears the preset slot for the next opening.
 */
namespace tovo.Marches;

/// <summary>Chooses the troops of a march or a rally while the lord leads. Opened for a slot, it edits a march preset.</summary>
public sealed partial class UISelectMarchTroops : TroopSelectionWindow
{
    private static readonly Wait StaminaPopupDelay = Wait.Seconds(0.2);

    private MarchTarget _target;
    private bool isRallyFort;
    private int fortLevel;

    /// <summary>In minutes. It is kept from one rally to the next.</summary>
    public int rallyTime
    {
        get;
        // The default goes straight to the backing field, so this setter does not run, or touch
        // the label, during construction. Minutes become seconds for the text: 5 gives 300.
        set
        {
            field = value;
            rallyTimeLabel.Text = Localization.Fact("RallyTime", Utils.FormatTimeFriendly(value * 60));
        }
    } = RallyTimes.Default;

    protected override IEnumerable<Troop> Definitions => GameManager.Instance.troops;

    protected override JsonNode? TroopsAtHome => Game.Instance.UserTroops.Value;

    protected override float MarchSize => Game.Instance.Bonuses.GetRealMarchSize(Game.Instance.MarchSize, TakesLord);

    private bool CallsRally => marchType is March.Type.RallyStart or March.Type.RallyFortStart;

    private bool ReinforcesWonder => marchType == March.Type.Reinforce && _target.Record is WonderCacheResource;

    public static IEnumerator ShowNotEnoughStaminaPopup()
    {
        yield return StaminaPopupDelay;
        SelectionRules.SayStaminaIsShort();
    }

    /// <param name="selectedMarchType">None goes by what stands at the target.</param>
    /// <param name="maxTargetMarchSize">0 for no cap.</param>
    public void ShowSelectMarchTroops(
        March.Type selectedMarchType,
        MarchTarget target,
        uint maxTargetMarchSize,
        bool isRallyFort,
        int fortLevel
    )
    {
        (_target, maxMarchSizeTarget) = (target, maxTargetMarchSize);
        // Type and target must be in place before the window shows, as OnEnabled reads them. With
        // None, a monster at the target gives AttackMonster, while plain ground leaves None.
        marchType = selectedMarchType == March.Type.None ? target.Errand : selectedMarchType;
        (this.isRallyFort, this.fortLevel) = (isRallyFort, fortLevel);
        UIWindow.Show(Node);
    }

    /// <summary>Lists the troops at home, at the counts of a preset slot if that is not 0.</summary>
    public void ListTroops(int presetSlot) =>
        ListRows(troop => GetTroopPresetValue(troop, presetSlot), isLocked: IsSlotSaved);

    protected override void OnEnabled()
    {
        startMarchButton.Caption().Text = StartCaption();
        startMarchButton.SetActive(!isPreset);
        queueMaxButton.SetActive(!isPreset);
        ShowCaptionBars();
        ShowPresetControls();
        ListTroops(SlotIndex);
        savePresetButton.Interactable = !IsSlotSaved;
        KeepUpToDate(RefreshTroops);
        KeepUpToDate(MindTheCrown);
        KeepUpToDate(() => SelectionRules.WarnOfFullHospital(_hospitalWarning, marchType));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Left as it was, the slot would lend its counts to the next march, since OnEnabled lists
        // by SlotIndex.
        SlotIndex = 0;
        lordSelector.SetActive(false);
    }

    /// <summary>
    /// A joining march heads for the selected rally's owner, whatever the target; without such a
    /// rally this is the zero vector.
    /// </summary>
    protected override Vector2 GetFinishCoordinates() =>
        marchType == March.Type.RallyJoin ? SelectionRules.RallyPoint : _target.Position;

    protected override float RealSpeed(float slowest) =>
        Game.Instance.Bonuses.GetMarchRealSpeed(slowest, TakesLord, marchType);

    /// <summary>
    /// Whole-number division drops the rest: if a unit took up 100, a load of 250 would show as 2.
    /// </summary>
    protected override int ShownLoad(int rawLoad) =>
        Game.Instance.Bonuses.GetRealTroopLoad(rawLoad, TakesLord) / _target.LoadPerUnit;

    /// <summary>
    /// How many troops of the last kind the field has no work for, or null if the load fits. With
    /// 500 left in the field and a shown load of 620, the spare 120 is turned into troops. The cast
    /// to float keeps a troop that carries less than one unit from counting as 0.
    /// </summary>
    protected override uint? Surplus(int rawLoad, Troop last) =>
        marchType == March.Type.Gather
        && _target.Record is GatherPointCacheResource field
        && ShownLoad(rawLoad) - field.ResourceQuantity is > 0 and var spare
            ? (uint)Game.Instance.Bonuses.GetRealTroopFromLoad(spare, (float)last.Load / _target.LoadPerUnit, TakesLord)
            : null;

    protected override void Permit(Action setOff)
    {
        // An order without a stamina cost passes, because a comparison with null is false. When
        // stamina is short, setOff is dropped; otherwise the shield check runs it at once, after a
        // confirmation, or not at all for type None.
        if (SelectionRules.LacksStamina(marchType, isRallyFort))
            GameManager.Instance.StartRoutine(ShowNotEnoughStaminaPopup());
        else
            SelectionRules.MindTheShield(marchType, isRallyFort, setOff);
    }

    protected override void Send(JsonObject troops, bool usedQueueMax)
    {
        // The rally time is handed over in minutes, and just the attack on a fort lets the peace
        // shield stay.
        if (CallsRally)
            GameManager.Instance.StartRally(
                rallyTime,
                GetFinishCoordinates(),
                troops,
                usedQueueMax,
                TakesLord,
                canKeepShield: marchType == March.Type.RallyFortStart,
                leave: Leave
            );
        else
            base.Send(troops, usedQueueMax);
    }

    // It can be lost while the player chooses.
    private void MindTheCrown()
    {
        var user = Game.Instance.User;
        // The title is looked up under the user's own kingdom, and matters just for reinforcing a
        // wonder.
        if (ReinforcesWonder && !user.MyWonderTitles.Contains(new(user.KingdomId, (int)WonderTitleKind.King)))
            lordSelector.SetupWonderReinforceNoKingState();
    }

    private string StartCaption()
    {
        var season = GameManager.Instance.SpecialEventType;
        return Localization.Get(
            MarchKind.Of(marchType).Start,
            ("MONSTER", SpecialEventHandler.GetMonsterName(season)),
            ("MONSTER_FORT", SpecialEventHandler.GetMonsterFortName(season))
        );
    }

    private void ShowCaptionBars()
    {
        // Null means that the order takes no stamina, which hides the holder; a cost of 0 would
        // still show.
        var (user, staminaCost) = (Game.Instance.User, marchType.StaminaCost(isRallyFort && fortLevel != 0));
        // Reinforcements for anything but a wonder go without the lord and without presets.
        var joinsGarrison = marchType == March.Type.Reinforce && !ReinforcesWonder;
        lordSelector.SetActive(marchType != March.Type.RallyJoin && !joinsGarrison);
        marchPresetHolder.SetActive(marchType != March.Type.None && !joinsGarrison);
        staminaHolder.SetActive(staminaCost != null);
        staminaLabel.Text = Localization.Fact("StaminaCost", Utils.FormatNumber(staminaCost ?? 0));
        rallyTimeHolder.SetActive(CallsRally);
        // The parent holds the stamina bar, so it must stay active for a rally without a cost and
        // goes when neither applies.
        staminaHolder.Parent!.SetActive(staminaCost != null || CallsRally);
        rallyTimeSelector.SetTime(rallyTime);
        if (CallsRally)
            rallyTimeSelector.OpenTimeSelector();
        marchSlowWorningHolder.SetActive(
            !isPreset
                && March.IntersectsForest(user.GridPosition, GetFinishCoordinates()) != March.MarchTravelType.Default
        );
    }
}
