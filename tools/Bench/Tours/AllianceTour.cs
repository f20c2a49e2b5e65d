/*
 * Visits the alliance's screens, from members, gifts and research to recruitment, and the windows
 * for joining or founding one. Most trips begin with the shared Profile stop and go on by taps,
 * while the rest open their window with a direct call. The offer to join is filled with sample
 * values, so no real invitation has to be waiting.
 */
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
            [
                Profile,
                Tap("AllianceMenuResearch"),
                new("Alliance research", ShowResearch),
                Tap("AllianceResearchAllLevels"),
            ],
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
            [Modal("AlliancePromo", modals => modals.joinAlliancePromo)],
        ];

    /// <summary>
    /// The taps that follow it look for names such as Members and AllianceMenuGifts, so this call
    /// has to bring up the window that holds them. Where it brings up another one, they find no
    /// target and the trip ends there.
    /// </summary>
    private static Stop Profile => new("Alliance", () => Manager.LaunchJoinAllianceOrAllianceWindow());

    // All are at their last level here, and those take no tap.
    private static void ShowResearch()
    {
        // Takes the first research of the game's definitions, whichever it is, and throws if there
        // are none. The view gets its research and icon before it is shown, because Show receives
        // only the view.
        var (details, research) = (
            Scripts.uiAllianceResearch.researchDetailsView,
            Game.Instance.AllianceResearchDefinitions.Values.First()
        );
        details.Set(research, AllianceResearchConfig.GetAllianceResearchIconName(research.Config.Type));
        Manager.ScreenManager.Show(details);
    }
}
