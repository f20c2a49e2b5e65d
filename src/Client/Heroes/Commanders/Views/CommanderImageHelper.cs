namespace tovo.Heroes;

/// <summary>A commander's large portrait, in the light of his rarity.</summary>
public sealed class CommanderImageHelper : ResourceLoaderHelper
{
    private Image commanderFullmage = null!;
    private Image _glow = null!;
    private Image _rays = null!;

    public void Setup(Commander? cmd)
    {
        if (cmd == null)
            return;
        var rarity = cmd.staticData.CommanderRarity;
        commanderFullmage.Sprite = GetObject<Sprite>(cmd.LargeImagePath);
        _glow.SetActive(rarity is >= ItemRarity.Common and <= ItemRarity.Legendary);
        _rays.SetActive(rarity is ItemRarity.Epic or ItemRarity.Legendary);
        _glow.Color = TroopsAndCommandersCommonData.GetBackgroundColorForRarity(rarity);
    }

    protected override Node Build() =>
        Ui.Stack(
            _glow = Ui.Image("commander_glow").Size(1000).Anchor(Align.Bottom, 0, -60),
            _rays = Theme.Rays(900).Anchor(Align.Bottom, 0, 60).Opacity(0.55f),
            commanderFullmage = Ui.Image().Size(680, 850).Anchor(Align.Bottom)
        );
}
