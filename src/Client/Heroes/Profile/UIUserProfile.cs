/*
 * Keeps the profile page in step with the user and, if it has one, the lord. While enabled it
 * follows three sources: Refresh for the names and the lord's figures, the avatar property for the
 * portrait, and a repeating call for the stamina. The avatar panel lies over the page and is
 * hidden by its own dialog, by CloseOverlay or when the page is disabled.
 */
namespace tovo.Heroes;

/// <summary>The older profile, which is the lord's own page: his figure and gear, skills, boosts and presets.</summary>
/// <param name="withLord">False for the panel that stands in while the commanders lead.</param>
public sealed partial class UIUserProfile(bool withLord) : View, IHasOverlay
{
    private Label userNameLabel = null!;
    private Label heroLevelLabel = null!;
    private Label heroNameLabel = null!;
    private ProgressBar heroXPProgressBar = null!;
    private Label heroSkillPointsButtonLabel = null!;
    private Image userAvatarSprite = null!;
    private Node changeUserAvatarPanel = null!;
    private ProgressBar staminaProgressBar = null!;

    private static GameManager Manager => GameManager.Instance;
    private static User User => Game.Instance.User;

    public void UpdateAvatars() =>
        Manager.uiComponents.userAvatar.SpriteName = userAvatarSprite.SpriteName = User.GetAvatarSpriteName();

    public void ShowChangeAvatarPanel()
    {
        // No children means a first opening: the dialog is built once, then shown and hidden.
        if (changeUserAvatarPanel.ChildCount == 0)
            changeUserAvatarPanel.With(AvatarDialog());
        changeUserAvatarPanel.SetActive(true);
    }

    public void HideChangeAvatarPanel() => changeUserAvatarPanel.SetActive(false);

    public bool CloseOverlay()
    {
        // Read before hiding, as the result tells the caller whether there was anything to close.
        var wasOpen = changeUserAvatarPanel.Active;
        HideChangeAvatarPanel();
        return wasOpen;
    }

    public void ChangeCountryFlag() => UIChangeCountryFlagModal.Open(forAlliance: false);

    public void ShowPresetWindow() => Manager.uiScripts.uiHeroPresetsWindow.ShowPanel(0);

    protected override void OnEnabled()
    {
        KeepUpToDate(Refresh);
        WhileEnabled(User.AvatarProperty.Subscribe(_ => UpdateAvatars()));
        UpdateStamina();
        Repeat(UpdateStamina, 1, 1);
    }

    protected override void OnDisabled()
    {
        // Ends the repeating call that OnEnabled starts.
        CancelInvoke(UpdateStamina);
        HideChangeAvatarPanel();
    }

    private void Refresh()
    {
        userNameLabel.Text = User.Name;
        // Without a lord the level, points and experience fields were not built, and writing to
        // them would fail on null.
        if (!withLord)
            return;
        var lords = Game.Instance.HeroHandler;
        heroNameLabel.Text = LordWidgets.LordsName;
        heroLevelLabel.Text = $"{lords.Hero.Level}";
        heroSkillPointsButtonLabel.Text = $"{lords.Hero.AvailableSkillPoints}";
        heroXPProgressBar.SetActive(lords.CanLordRise);
        heroXPProgressBar.Value = lords.Hero.ExperienceProgress;
        heroXPProgressBar.Text = Utils.FormatNumberKilo(lords.Hero.CurrentLevelXP);
    }

    private void UpdateStamina()
    {
        // Without stamina data the bar keeps its last text and value.
        if (Game.Instance.HeroHandler.Stamina is { } stamina)
            (staminaProgressBar.Text, staminaProgressBar.Value) = (Utils.FormatNumber(stamina.Amount), stamina.Share);
    }
}
