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
        WhileEnabled(User.AvatarProperty.Subscribe(_ => playerIcon.SpriteName = User.GetAvatarSpriteName()));
        WhileEnabled(User.PlayerSideProperty.Subscribe(ShowSide));
        WhileEnabled(GameManager.UpdateUserName.Subscribe(OnUpdateUserName));
        WhileEnabled(GameManager.UpdateAlliance.Subscribe(UpdateDisplay));
        var country = isAlliance ? GameManager.UpdateAllianceCountry : GameManager.UpdateUserCountry;
        WhileEnabled(country.Subscribe(OnCountryCodeChange));
        GameManager.Instance.GetAlliance();
        SetUserInfo();
        GetAllTroops();
        HospitalCapacity();
        Repeat(UpdateStamina, 0.001, 1);
        OnCountryCodeChange(
            isAlliance ? UIAllianceProfile.selectedAlliance?.CountryCode ?? Alliance.NoCountry : User.CountryCode
        );
        UpdateStamina();
        _lordCard.SetActive(!Game.Instance.MultipleHeroesEnabled);
    }

    protected override void OnDisabled() => CancelInvoke(UpdateStamina);

    private static void OpenLord() => UIWindow.Show(GameManager.Instance.uiWindows.UserProfilePanel);

    private static long WoundedTroopsCount() =>
        GameManager.Instance.troops.Sum(troop => troop.CountIn(Game.Instance.UserInjuredTroops));

    private void SetUserInfo()
    {
        playerName.Text = User.Name;
        playerId.Text = $"ID:{User.Id}";
        powerAmount.Text = Utils.FormatNumber(User.Power);
        killsAmount.Text = Utils.FormatNumber(Game.Instance.TotalTroopsKilled);
    }

    private void GetAllTroops()
    {
        long totalTroopCount = 0;
        long totalTroopPower = 0;
        _troopRows.DestroyChildren();
        foreach (var entry in Game.Instance.UserTroopsData.troops)
        {
            if (
                GameManager.Instance.troops.FirstOrDefault(t => t.Tier == entry.tier && t.Type == entry.type) is
                { } troop
            )
                Node.With<UnityUITroopStatsItems>().In(_troopRows).Set(troop, entry.count);
            totalTroopPower += (long)((float)entry.tier * entry.tier * entry.count);
            totalTroopCount += entry.count;
        }
        troopPowerAmount.Text = Utils.FormatNumber(totalTroopPower);
        totalUnitsAmount.Text = Utils.FormatNumber(totalTroopCount);
        _noTroops.SetActive(_troopRows.ChildCount == 0);
    }

    private void HospitalCapacity()
    {
        long beds = HealSelection.Beds;
        hospitalCapacityAmount.Text = $"{Utils.FormatNumber(beds - WoundedTroopsCount())}/{Utils.FormatNumber(beds)}";
    }

    private void ShowSide(PlayerSide side) =>
        (_adviser.SpriteName, _side.Term) = (
            $"{(int)side}_advisor_circle",
            side == PlayerSide.None ? "ChooseSide" : $"{side}Side"
        );

    private void UpdateStamina() => staminaProgressBar.ShowStamina();

    private void UpdateDisplay(Alliance? alliance) => allianceName.Text = alliance == null ? "" : alliance.TaggedName;

    private void OnCountryCodeChange(string code) => flag.ShowFlag(code);

    private void OnUpdateUserName(bool success) => playerName.Text = User.Name;
}
