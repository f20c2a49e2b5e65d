namespace tovo.Heroes;

/// <summary>A commander's level and experience, with the button that adds to them.</summary>
public sealed class CommanderWindowLevelHelper : View
{
    private Label currentLevelLabel = null!;
    private ProgressBar slider = null!;
    private Button addXPButton = null!;

    public Commander? AttachedCommander { get; private set; }

    public void Setup(Commander commander)
    {
        AttachedCommander = commander;
        currentLevelLabel.Text = Utils.FormatLevel($"{Math.Max(1, commander.Level)}/{commander.LevelCap}");
        slider.ShowExperience(commander);
        addXPButton.SetActive(commander.IsUnlocked && commander.Level < commander.LevelCap);
    }

    protected override Node Build() =>
        Ui.Row(
                Theme.Gap,
                currentLevelLabel = Theme.Strong().OneLine().Width(260),
                slider = Theme.ProgressBar(Tone.Blue).Grow(),
                addXPButton = Theme.IconButton("icon_plus", OnAddXpPressed, Tone.Green, 80).Named("Add Experience")
            )
            .Height(80);

    private void OnAddXpPressed() =>
        CommanderWidgets.Screens.Show<UIWindowCommanderUpgrade>().SetupForIncreaseLevel(AttachedCommander!);
}
