namespace tovo.Heroes;

/// <summary>A talent part's icon on the colour of its rarity.</summary>
public class CommanderTalentHelper : View
{
    private Image backgroundImage = null!;
    private Image talentImage = null!;
    private DisabledElementHelper _look = null!;

    public void Setup(Item talentItem)
    {
        talentImage.SpriteName = talentItem.GetIconSpriteName();
        backgroundImage.Color = TroopsAndCommandersCommonData.GetBackgroundColorForRarity(talentItem.Rarity);
    }

    /// <summary>Call it after <see cref="Setup"/>, which brings the colour back.</summary>
    public void SetAsDisabled(bool disabled)
    {
        _look.SetAsDisabled(disabled);
        if (disabled)
            backgroundImage.Color = Palette.Mist;
    }

    protected override Node Build() =>
        _look = Ui.Stack(
                backgroundImage = Ui.Image("commander_talent_plate").Cover(),
                talentImage = Ui.Image().Cover(12)
            )
            .Add<DisabledElementHelper>();
}
