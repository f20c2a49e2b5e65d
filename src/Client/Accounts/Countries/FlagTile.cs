/*
 * Holds the picture, name and code of one flag choice. A subclass must place Face in its Build,
 * since that creates the controls that Set fills; Set may be called again to reuse the tile for
 * another choice.
 */
namespace tovo.Accounts;

/// <summary>A flag over its name, in either picker.</summary>
public abstract class FlagTile : View
{
    public const float Height = 210;

    private Image flag = null!;
    private Label countryName = null!;

    public string countryCode { get; private set; } = "";

    public void Set(CountryFlags.Choice choice)
    {
        (Node.Name, countryCode, countryName.Text) = (choice.NodeName, choice.Code, choice.Name);
        // A code without a flag would leave the former picture on a reused tile;
        // CountryFlags.Choices lists only codes that have one.
        flag.ShowFlag(choice.Code);
    }

    protected Node Face() =>
        Ui.Column(
                2,
                flag = Ui.Image().Size(140, 105).Align(Align.Center),
                countryName = Theme.Strong().FontSize(28).Plain().Centered().Shrink(0.55f).Height(76)
            )
            .Pad(12, 14, 12, 10);
}
