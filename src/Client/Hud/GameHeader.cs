namespace tovo.UI;

/// <summary>The top of the HUD: the lord, his resources, gold, power and VIP level, and the server's clock.</summary>
public sealed partial class GameHeader() : SlidingPanel(new Vector2(0, 260))
{
    // The stamina bar is this stretch of a ring around the avatar.
    private const float minFillAmountValue = 0.64f;
    private const float maxFillAmountValue = 0.89f;

    private readonly CompositeDisposable _playerSubscriptions = [];

    public UIVipScreenIndicator VipIndicator { get; private set; } = null!;

    /// <summary>Follows the player who has just logged in, in place of the last one.</summary>
    public void RegisterSubscribers()
    {
        _playerSubscriptions.Clear();
        var game = Game.Instance;
        Follow(game.HeroHandler.StaminaProperty, UpdateStaminaProgressBar);
        Follow(GameManager.Instance.GoldProperty, gold => _goldLabel.Worded(() => Utils.FormatNumberKilo(gold)));
        VipIndicator.UpdateInformation();
        foreach (var counter in Counters)
        {
            counter.BeginAnew();
            var resource = game.getResource(counter.ResourceType);
            Follow(resource.AmountProperty.Where(_ => resource.IsKnown), counter.CountTo);
        }
        if (!game.HasUser)
            return;
        Follow(game.User.AvatarProperty, _ => Avatar.SpriteName = game.User.GetAvatarSpriteName());
        Follow(game.User.PowerProperty, ShowPower);
        ShowClock();
    }

    public void UpdateStaminaProgressBar(HeroStamina? stamina)
    {
        if (stamina == null)
            return;
        var share = stamina.Capacity > 0 ? (float)stamina.Amount / stamina.Capacity : 0;
        StaminaBar.FillAmount = float.Lerp(minFillAmountValue, maxFillAmountValue, share);
    }

    protected override void OnCreated()
    {
        WhileAlive(_playerSubscriptions);
        // While a new log-in fetches his state, he sees what he had, and not that all is gone.
        WhileAlive(GameManager.LoggingIn.Subscribe(_playerSubscriptions.Clear));
        Repeat(ShowClock, 0, 1);
        Repeat(() => UpdateStaminaProgressBar(Game.Instance.HeroHandler.Stamina), 5, 5);
        Invoke(() => UIManager.Instance.EventPackButton.CheckForPromo(), 3);
    }

    protected override void OnDisabled() => CancelInvoke(CheckForNewBuildings);

    private static void OpenStaminaItems() =>
        GameManager.Instance.uiScripts.uiResourcesItemsAmountSpecific.ShowItemsAmountStamina();

    // While the commanders lead, or at the lord's highest level, his experience items cannot be used.
    private static void OpenExperienceItems()
    {
        if (Game.Instance.MultipleHeroesEnabled || !Game.Instance.HeroHandler.CanLordRise)
            OpenProfile();
        else
            GameManager.Instance.uiScripts.uiResourcesItemsAmountSpecific.ShowItemsAmountLordXp();
    }

    private static void OpenVip() => UIWindow.Show(GameManager.Instance.uiWindows.vipWindow);

    private static void OpenProfile() => GameManager.Instance.ScreenManager.Show<UnityUIPlayerPofile>();

    private void Follow<T>(Observable<T>? source, Action<T> show) =>
        source?.Subscribe(show, GameManager.LogException, _ => { }).AddTo(_playerSubscriptions);

    private void ShowClock() =>
        _utcTime.Text = "UTC " + Game.Instance.CurrentUtcTime.ToString("dd/MM HH:mm", Localization.Culture);

    private void ShowPower(ulong power)
    {
        PowerText.Worded(() => Utils.FormatNumber(power));
        Invoke(CheckForNewBuildings, 0.5);
    }

    private void CheckForNewBuildings() => CityManager.instance?.CheckIfNewBuildingsAvailable();
}
