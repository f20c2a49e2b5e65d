namespace Zund.Bench;

internal sealed class AllianceTour : Tour
{
    protected override Stop[][] Own =>
        [
            [Profile, Tap("Members"), Tap("Manage"), Tap("ManageMemberRank")],
            [Profile, Tap("MembersStats")],
            [Profile, Tap("AllianceMenuHelp")],
            [Profile, Tap("AllianceMenuGifts")],
            [Profile, Tap("AllianceMenuStore")],
            [Profile, Tap("AllianceMenuWarehouse")],
            [Profile, Tap("AllianceMenuResearch"), Tap("Helping Hands"), Tap("AllianceResearchAllLevels")],
            [Profile, Tap("AllianceMenuReinforce"), Tap("SendReinforcements")],
            [Profile, Tap("ManageAlliance"), Tap("AllianceRecruitment")],
            [Profile, Tap("ManageAlliance"), Tap("AllianceApplicants")],
            [new("Embassy", () => UIMoreMenu.OpenBuildingDetails(BuildingsTypes.EMBASSY))],
            [new("JoinAlliance", () => UIWindow.Show(Manager.uiWindows.joinAlliance)), Tap("CreateAllianceTab")],
            [
                new(
                    "AllianceOffer",
                    () =>
                        Manager
                            .ScreenManager.Show<UIModalJoinAlliance>()
                            .Setup(102, "Brenna", "OAK", "Wardens of the Oak")
                ),
            ],
        ];

    private static Stop Profile => new("Alliance", () => Manager.LaunchJoinAllianceOrAllianceWindow());
}
