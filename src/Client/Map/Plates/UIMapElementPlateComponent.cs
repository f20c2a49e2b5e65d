namespace tovo.UI;

/// <summary>A small label over an object of the map. Make one with <see cref="MapPlate.Add"/>.</summary>
public abstract class UIMapElementPlateComponent : View
{
    private static readonly TextStyle NameStyle = TextStyles.Strong with { Size = 28, Color = Palette.Cream };

    public virtual void Show(bool show) => SetActive(show);

    // Friend and foe differ in colour.
    protected override void OnEnabled() => WhileEnabled(GameManager.AllianceChanged.Subscribe(() => Show(true)));

    protected static Label NameLabel() => Ui.Label("", NameStyle);

    /// <summary>The dark strip that a name is written on.</summary>
    protected static Node Strip(params Node?[] content) =>
        Ui.Row(6, content).Pad(16, 3).Background("map_plate").Align(Align.Center);

    protected static Node LevelBadge(out Label level) =>
        Ui.Stack(level = NameLabel().FontSize(26).Tint(Palette.Ink).Centered().OneLine())
            .Background("map_level")
            .Size(48);
}
