/*
 * Lets the player pick troops and a commander and sends them off as a march or a rally. Open
 * stores the errand, the target and the cap; OnShow then goes straight to Setup or, when a rally
 * is being called, shows the rally time step first. Setup attaches a free commander and builds the
 * rows, and OnCommanderSelected may swap him later. He affects both the march size and the speed,
 * so each change of him runs through Attach, which measures the room again. The march button goes
 * through the stamina and shield checks to SetOff, and OnHide clears the errand.
 */
namespace tovo.UI;

/// <summary>Chooses the troops and the commander of a march or a rally, while commanders lead.</summary>
[NamedScreen(Constants.WINDOW_SELECT_TROOPS)]
public sealed partial class UIWindowSelectTroops : SimpleTweenScreen
{
    private March.Type marchType;
    private uint reinforceMaxTroops;
    private MarchTarget _target;
    private bool ignoreFirstOpen;

    public bool IsRallyFort { get; private set; }

    /// <summary>In minutes.</summary>
    public int RallyMarchTime { get; set; } = RallyTimes.Default;

    /// <summary>Is kept from one march to the next, while he rests.</summary>
    public Commander? AttachedCommander { get; private set; }

    private static CommandersHandler Roster => Game.Instance.CommandersHandler;
    private static Bonuses Bonuses => Game.Instance.Bonuses;

    /// <summary>
    /// A joined rally is marched to the rally point, not to the target's own position; the travel
    /// time and the order sent both use this.
    /// </summary>
    private Vector2 Finish => marchType == March.Type.RallyJoin ? SelectionRules.RallyPoint : _target.Position;

    private float TravelTime =>
        SelectionRules.TravelTime(
            Selection,
            Finish,
            speed => Bonuses.GetCommanderMarchRealSpeed(speed, AttachedCommander, marchType)
        );

    /// <summary>Shows it in place of all other named screens, or says that no march is left.</summary>
    /// <param name="type">None goes by what stands at the target.</param>
    /// <param name="maxTroops">0 for no cap.</param>
    public static void Open(March.Type type, MarchTarget target, uint maxTroops = 0, bool isRallyFort = false)
    {
        var manager = GameManager.Instance;
        // Checked before anything is hidden, so the screens that are up stay there when no march
        // is left.
        if (MarchManager.NrOfAvailableMarchesLeft < 1)
            manager.ShowNoMarchLeft();
        else
            manager
                .ScreenManager.HideAllAndShow<UIWindowSelectTroops>()
                .SetSpecificMarchDetails(type, target, maxTroops, isRallyFort);
    }

    public void SetSpecificMarchDetails(March.Type type, MarchTarget target, uint maxTroops, bool isRallyFort) =>
        (marchType, _target, reinforceMaxTroops, IsRallyFort) = (
            type == March.Type.None ? target.Errand : type,
            target,
            maxTroops,
            isRallyFort
        );

    public void Setup()
    {
        // Comes before the rows, because Attach sets maxTroopsInMarch for the commander who leads.
        AttachFreeCommander();
        BuildRows();
        _page.SetActive(true);
    }

    public void OnTapCommanderButton()
    {
        // Has to be set before the picker opens, or its first report would close it at once.
        ignoreFirstOpen = true;
        _picker.SetActive(true);
        commandersPopup.SelectedCommanderId = AttachedCommander?.CommanderID ?? 0;
        commandersPopup.Setup(showOnlyRestingCommanders: true);
    }

    public void OnMarchButtonPressed()
    {
        if (SelectionRules.LacksStamina(marchType, IsRallyFort))
            SelectionRules.SayStaminaIsShort();
        else
            SelectionRules.MindTheShield(marchType, IsRallyFort, SetOff);
    }

    public override void OnBackKey()
    {
        if (_picker.Active)
            _picker.SetActive(false);
        else
            Close();
    }

    protected override void OnShow()
    {
        // RallyJoin is not among them, so joining a rally goes straight to the troops.
        var callsRally = marchType is March.Type.RallyFortStart or March.Type.RallyStart or March.Type.Rally;
        _picker.SetActive(false);
        _page.SetActive(!callsRally);
        rallyTimeHelper.SetActive(callsRally);
        // For a called rally the page stays hidden until Setup is called, which attaches the
        // commander, builds the rows and shows it.
        if (!callsRally)
            Setup();
        KeepUpToDate(RefreshTroops);
    }

    /// <summary>
    /// AttachedCommander and RallyMarchTime are left as they are.
    /// </summary>
    protected override void OnHide() => SetSpecificMarchDetails(March.Type.None, default, 0, isRallyFort: false);

    private void AttachFreeCommander()
    {
        // The commander from last time stays if he is still free, else the first in the picker's
        // order leads; with nobody free, Attach gets null and hides the card.
        var free = Roster.commanders.Where(commander => commander.IsFree).InPickerOrder().ToList();
        Attach(
            free.Find(commander => commander.CommanderID == AttachedCommander?.CommanderID) ?? free.FirstOrDefault()
        );
    }

    private void Attach(Commander? commander)
    {
        AttachedCommander = commander;
        // Reads AttachedCommander, so it follows the assignment; it precedes the null check
        // because the size must also be right with nobody attached.
        MeasureMarch();
        _commanderCard.SetActive(commander != null);
        if (commander == null)
            return;
        _commanderButton.Setup(commander);
        _talents.Setup(commander);
        _commanderName.Text = commander.Name;
    }

    private void MeasureMarch() =>
        maxTroopsInMarch = SelectionRules.RoomFor(
            Bonuses.GetRealMarchSize(Game.Instance.MarchSize, AttachedCommander),
            marchType,
            reinforceMaxTroops
        );

    // The picker reports its first choice as it opens, which must not close it.
    private void OnCommanderSelected(uint commanderId)
    {
        // A report of the commander who already leads leaves the player's troops alone; another
        // one changes the room, so the troops are selected afresh after Attach has measured it.
        if (commanderId != AttachedCommander?.CommanderID)
        {
            Attach(Roster.GetCommander(commanderId));
            SelectAutomatically();
        }
        // After a tap the first report finds the flag true and keeps the picker open; the next
        // finds it false and closes it.
        _picker.SetActive(ignoreFirstOpen);
        ignoreFirstOpen = false;
    }

    private void SetOff()
    {
        // Runs as a callback of the shield check, so the window may be gone by now; without a
        // commander nothing is sent.
        if (AttachedCommander == null || !isVisible)
            return;
        if (marchType == March.Type.Gather)
            SoundManager.Instance.PlayGatherMarchSound();
        else
            SoundManager.Instance.PlayAttackMarchSound();

        var troops = SelectionRules.ToTroopsObject(Selection);
        // The commander goes along in the extra data, while lordInMarch stays false in both
        // orders.
        Dictionary<string, JsonNode> extra = new() { ["useCommander"] = AttachedCommander.CommanderID };
        if (marchType is March.Type.RallyStart or March.Type.RallyFortStart)
            GameManager.Instance.StartRally(
                RallyMarchTime,
                Finish,
                troops,
                usedQueueMax: false,
                lordInMarch: false,
                canKeepShield: marchType == March.Type.RallyFortStart || IsRallyFort,
                extra,
                leave: screenManager.HideAll
            );
        else
            GameManager.Instance.StartMarch(
                Finish,
                marchType,
                TravelTime,
                troops,
                usedQueueMax: false,
                lordInMarch: false,
                extra,
                leave: screenManager.HideAll
            );
    }
}
