namespace tovo.Heroes;

/// <summary>Who a commander is: his name, rarity, country and specializations, to lie over his portrait.</summary>
public sealed class CommanderNameplate : View
{
    private Image commanderRarityColorImage = null!;
    private Label commanderRarityLabel = null!;
    private Label commanderNameLabel = null!;
    private Label commanderCountryLabel = null!;
    private Image commanderCountryFlag = null!;
    private Node _country = null!;
    private CommanderSpecializationHelper commanderSpecializationHelper = null!;

    public void Setup(Commander commander)
    {
        var (rarity, country) = (commander.staticData.CommanderRarity, commander.staticData.CountryCode);
        commanderRarityColorImage.Color = TroopsAndCommandersCommonData.GetBackgroundColorForRarity(rarity);
        commanderRarityLabel.Text = ItemsHandler.GetLocalizedTextForItemRarity(rarity);
        commanderNameLabel.Text = commander.Name;
        _country.SetActive(CountryFlags.TryGet(country, out var flag));
        commanderCountryFlag.Sprite = flag;
        commanderCountryLabel.Text =
            GameManager.Instance.uiComponentsSpecific.countryDetection.countryData.GetCountryName(country);
        commanderSpecializationHelper.Setup(commander);
    }

    protected override Node Build() =>
        Ui.Column(
                0,
                Theme.Ribbon(commanderNameLabel = Theme.Title().FontSize(44), Tone.Blue).Width(820),
                Ui.Row(
                        Theme.SmallGap,
                        Ui.Column(
                                8,
                                commanderRarityColorImage = Ui.Box(Color.White, 28)
                                    .Size(230, 56)
                                    .With(commanderRarityLabel = Theme.Outlined().FontSize(30).OneLine().Margin(14, 0)),
                                _country = Theme
                                    .Pill(
                                        commanderCountryFlag = Theme.Icon(size: 44),
                                        commanderCountryLabel = Theme.Strong().FontSize(28).OneLine()
                                    )
                                    .MaxWidth(440)
                            )
                            .AlignChildren(Align.TopLeft),
                        Ui.Spacer(),
                        commanderSpecializationHelper = Node.With<CommanderSpecializationHelper>()
                    )
                    .AlignChildren(Align.TopLeft)
            )
            .Pad(16, 8)
            .IgnoresInput();
}
