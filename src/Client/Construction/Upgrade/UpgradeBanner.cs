/*
 * Draws a framed picture of fixed height that shows either a building on a meadow or a research
 * icon with rays in a study. Build makes the nodes for both cases once and keeps them in fields.
 * ShowBuilding and ShowResearch then only swap sprites and visibility through SetScene, so they
 * need Build to have run before them.
 */
namespace tovo.Construction;

/// <summary>A building on its meadow, or a research in the scholars' study.</summary>
public sealed class UpgradeBanner : View
{
    private const float Height = 400;

    private Image _scenery = null!;
    private Image _buildingImage = null!;
    private Image _researchImage = null!;
    private Node _research = null!;

    public void ShowBuilding(string? picture)
    {
        SetScene("upgrade_meadow", isResearch: false);
        _buildingImage.SpriteName = picture;
    }

    public void ShowResearch(string? icon)
    {
        SetScene("upgrade_study", isResearch: true);
        _researchImage.SpriteName = icon;
    }

    protected override Node Build() =>
        Ui.Stack(
                Ui.Stack(
                        _scenery = Ui.Image().Cropped().Cover(),
                        _buildingImage = Theme.Icon(size: 360).Anchor(Align.Center, 0, 10),
                        _research = Ui.Stack(Theme.Rays(520), _researchImage = Theme.Icon(size: 240))
                            .Anchor(Align.Center, 0, 24)
                    )
                    .Margin(6)
                    .Clip(20)
            )
            .Background(Palette.Oak, 26)
            .Height(Height);

    /// <summary>
    /// The two pictures get opposite states, so a banner can be reused for the other kind; the rays
    /// vanish with the icon because both sit in _research.
    /// </summary>
    private void SetScene(string scenery, bool isResearch)
    {
        _scenery.SpriteName = scenery;
        _buildingImage.SetActive(!isResearch);
        _research.SetActive(isResearch);
    }
}
