/*
 * Lays out the information window: picture, name and description on top, the scrolling table of
 * detailsView below, and last the troop total, which stays hidden until DisplayBuildingInformation
 * turns it on.
 */
namespace tovo.Construction;

public sealed partial class UIBuildingInformationOverlay
{
    protected override Node Build() =>
        Theme.Screen(
            windowTitle = Theme.Title(),
            () => UIWindow.Hide(Node),
            Theme.CardRow(
                BuildingPicture.Framed(out _picture, 300),
                Ui.Column(Theme.SmallGap, _name = Theme.Heading(), windowDescription = Theme.Body().FontSize(30)).Grow()
            ),
            Theme.List(detailsView.parent).OpensAtStart(),
            totalTroops = Theme.Heading().Centered().Hidden()
        );
}
