/*
 * Fills the player's profile screen and opens the settings screens from it. Once enabled, it
 * listens for the alliance and the country code, while Show, registered through KeepUpToDate,
 * redraws the user, the side, the troops and the hospital. Stamina has its own repeating update,
 * which OnDisabled cancels. Figures are read afresh at each draw, so the screen keeps no copy of
 * them that could go stale.
 */
namespace tovo.Heroes;

/// <summary>The player's own profile, and the way to the lord and to every setting of the account.</summary>
[NamedScreen("PlayerProfile")]
public sealed partial class UnityUIPlayerPofile : SimpleTweenScreen
{
    private Node _troopRows = null!;
    private Node _noTroops = null!;
    private Node _lordCard = null!;
    private Label totalUnitsAmount = null!;
    private Label troopPowerAmount = null!;
    private Label hospitalCapacityAmount = null!;
    private Label playerName = null!;
    private Label playerId = null!;
    private ProgressBar staminaProgressBar = null!;
    private Label allianceName = null!;
    private Label powerAmount = null!;
    private Label killsAmount = null!;
    private Image flag = null!;
    private Image playerIcon = null!;
    private Image _adviser = null!;
    private Label _side = null!;

    /// <summary>The flag follows the selected alliance's country instead of the player's.</summary>
    public bool isAlliance { get; init; }

    private static User User => Game.Instance.User;

    public void OpenPlayerAvatar() => screenManager.Show<UnityUISelectAvatar>();

    public void OpenChangeName() => screenManager.Show<UnityUIChangeName>();

    public void OpenAccount() => screenManager.Show<UnityUIAccount>();

    public void OpenConnectivity() => screenManager.Show<UnityUIConnectivity>();

    public void OpenGameOptions() => screenManager.Show<UnityUIOptions>();

    public void OpenNotifications() => screenManager.Show<UnityUIPushNotifications>();

    public void OpenChangeFlag() => screenManager.Show<UnityUIChangeCountryFlag>();

    public void OpenStamina() => screenManager.Show<UnityUIStaminaRefill>();

    protected override void OnEnabled()
    {
        // Subscribing comes before the GetAlliance call below, so an alliance signalled during
        // that call still reaches UpdateDisplay.
        WhileEnabled(GameManager.UpdateAlliance.Subscribe(UpdateDisplay));
        var country = isAlliance ? GameManager.UpdateAllianceCountry : GameManager.UpdateUserCountry;
        WhileEnabled(country.Subscribe(OnCountryCodeChange));
        GameManager.Instance.GetAlliance();
        WhileEnabled(GameManager.AllianceChanged.Subscribe(() => GameManager.Instance.GetAlliance(loader: false)));
        KeepUpToDate(Show);
        Repeat(UpdateStamina, 0.001, 1);
        // Draws the flag from the code already held instead of waiting for a change; with no
        // alliance selected it falls back to Alliance.NoCountry.
        OnCountryCodeChange(
            isAlliance ? UIAllianceProfile.selectedAlliance?.CountryCode ?? Alliance.NoCountry : User.CountryCode
        );
        UpdateStamina();
    }

    protected override void OnDisabled() => CancelInvoke(UpdateStamina);

    private static void OpenLord() => UIWindow.Show(GameManager.Instance.uiWindows.UserProfilePanel);

    private static long WoundedTroopsCount() =>
        GameManager.Instance.troops.Sum(troop => troop.CountIn(Game.Instance.UserInjuredTroops));

    private void Show()
    {
        SetUserInfo();
        ShowSide(User.PlayerSide);
        GetAllTroops();
        HospitalCapacity();
        _lordCard.SetActive(!Game.Instance.MultipleHeroesEnabled);
    }

    private void SetUserInfo()
    {
        playerIcon.SpriteName = User.GetAvatarSpriteName();
        playerName.Text = User.Name;
        playerId.Text = $"ID:{User.Id}";
        powerAmount.Text = Utils.FormatNumber(User.Power);
        killsAmount.Text = Utils.FormatNumber(Game.Instance.TotalTroopsKilled);
    }

    /// <summary>
    /// Pairs each troop entry with the definition of the same tier and type. An entry without a
    /// definition gets no row and adds no power, but still counts in the total: 100 units of power
    /// 3 and 50 unmatched ones give a power of 300 and a total of 150.
    /// </summary>
    private void GetAllTroops()
    {
        var known = (
            from entry in Game.Instance.UserTroopsData.troops
            from troop in GameManager.Instance.troops
            where troop.Tier == entry.tier && troop.Type == entry.type
            select (Troop: troop, Count: entry.count)
        ).ToList();
        _troopRows.FillRows(
            known,
            (UnityUITroopStatsItems row, (Troop Troop, int Count) group) => row.Set(group.Troop, group.Count)
        );
        troopPowerAmount.Text = Utils.FormatNumber(known.Sum(group => group.Troop.Power * group.Count));
        // The cast makes this a long sum; a Sum over int throws an OverflowException past
        // int.MaxValue.
        totalUnitsAmount.Text = Utils.FormatNumber(Game.Instance.UserTroopsData.troops.Sum(entry => (long)entry.count));
        // Counts the rows that FillRows has just made, so it has to come after that call.
        _noTroops.SetActive(_troopRows.ChildCount == 0);
    }

    private void HospitalCapacity()
    {
        // Free beds stand before the slash and all beds after it: 500 beds with 120 wounded give
        // 380 and 500, before formatting.
        long beds = HealSelection.Beds;
        hospitalCapacityAmount.Text = $"{Utils.FormatNumber(beds - WoundedTroopsCount())}/{Utils.FormatNumber(beds)}";
    }

    /// <summary>
    /// The side's number picks the sprite and its name picks the term, so a side numbered 2 uses
    /// 2_advisor_circle. Renumbering or renaming the members of PlayerSide would break these
    /// lookups.
    /// </summary>
    private void ShowSide(PlayerSide side) =>
        (_adviser.SpriteName, _side.Term) = (
            $"{(int)side}_advisor_circle",
            side == PlayerSide.None ? "ChooseSide" : $"{side}Side"
        );

    private void UpdateStamina() => staminaProgressBar.ShowStamina();

    private void UpdateDisplay(Alliance? alliance) => allianceName.Text = alliance == null ? "" : alliance.TaggedName;

    private void OnCountryCodeChange(string code) => flag.ShowFlag(code);
}
