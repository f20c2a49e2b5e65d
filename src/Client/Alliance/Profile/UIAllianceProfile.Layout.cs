/*
 * Builds the node tree of the alliance home: banner, identity card, rally shortcuts, a scrolling
 * grid of tiles and a footer. The controls are stored in fields by assignments inside the builder
 * expressions, and the other half of the class then fills, hides and counts on those fields. Build
 * therefore has to run before UpdateDisplay, ShowState or the Check methods touch them.
 */
using static tovo.Alliances.AllianceWidgets;

namespace tovo.Alliances;

public sealed partial class UIAllianceProfile
{
    /// <summary>
    /// Dropping one of the inline assignments still compiles but leaves its field null for the code
    /// that updates it later. The manage button is built for members of every rank, and ShowState
    /// hides it below Officer.
    /// </summary>
    protected override Node Build() =>
        Theme.Window(
            "Alliance",
            _hall = Theme.Banner("alliance_hall"),
            Identity(),
            rallyButtonTableContainer = Theme.Buttons(
                offensiveRallyButton = Theme.Button("AllianceOffensiveRallies", ShowOffensiveRallies, Tone.Red).Small(),
                defensiveRallyButton = Theme.Button("AllianceDefensiveRallies", ShowDefensiveRallies, Tone.Blue).Small()
            ),
            scrollView = Ui.Scroll(Menu()).WithScrollBar(),
            Theme.Footer(
                Theme.Buttons(
                    Theme.Button("LeaveAlliance", AskToLeave, Tone.Red),
                    manageAllianceButton = Theme.Button(
                        "ManageAlliance",
                        () => UIWindow.Show(Manager.uiWindows.manageAlliance),
                        Tone.Blue
                    )
                )
            )
        );

    /// <summary>
    /// The labels start without text: UpdateDisplay fills them, except the gift level, which comes
    /// from CheckAllianceGifts. The flag image sits inside its button, so the button can be
    /// switched off on its own.
    /// </summary>
    private Node Identity() =>
        Theme.CardRow(
            _crest = AllianceCrest.Create(170),
            Ui.Column(
                    Theme.SmallGap,
                    Ui.Row(
                        Theme.SmallGap,
                        allianceName = Theme.Heading().Plain().OneLine().Grow(),
                        countryFlagButton = Theme
                            .Pressable(
                                countryFlag = Flag(72)
                                    .Do(flag => flag.Node.Add(new UISetCountryFlag(isAlliance: true))),
                                ChangeCountryFlag
                            )
                            .Named("Change Flag")
                    ),
                    Ui.Grid(
                        2,
                        Theme.SmallGap,
                        Fact("icon_crown", "AllianceLeader", out allianceLeader),
                        Fact("icon_members", "Members", out members),
                        Fact("icon_power", "AlliancePower", out alliancePower),
                        Fact("alliance_gift", "AllianceGiftLevel", out allianceGiftLevel)
                    )
                )
                .Grow()
        );

    /// <summary>
    /// Returns the row for the grid and hands the label back through the out parameter, so one call
    /// both places the fact and fills the caller's field.
    /// </summary>
    private static Node Fact(string icon, string hint, out Label value) =>
        Ui.Row(8, Theme.Icon(icon, 48), value = Theme.Strong().FontSize(32).Plain().OneLine().Grow()).Hint(hint);

    /// <summary>
    /// Members, Reinforce and MembersStats open the same window and differ only in the view they
    /// choose first. Badges are kept in fields for the Check methods, and the rally tile is kept so
    /// that CheckButtons can hide it.
    /// </summary>
    private Node Menu() =>
        Ui.Grid(
                3,
                Theme.SmallGap,
                Tile("icon_members", "Members", () => ShowMembers(window => window.SetMemberView())),
                Tile(
                    "help_icon",
                    "AllianceMenuHelp",
                    () => UIWindow.Show(Manager.uiWindows.helpRequests),
                    helpNotification = Theme.Badge()
                ),
                Tile("alliance_gift", "AllianceMenuGifts", ShowGifts, giftsNotification = Theme.Badge()),
                Tile("research_icon", "AllianceMenuResearch", ShowResearchTree, donationNotification = Theme.Badge()),
                Tile("action_shop", "AllianceMenuStore", ShowStore),
                Tile("advancedVault", "AllianceMenuWarehouse", ShowAllianceWarehouse),
                Tile("reinforce_icon", "AllianceMenuReinforce", () => ShowMembers(window => window.SetReinforceView())),
                Tile("action_send", "AllianceMenuTrade", TradeResources),
                rallyButton = Tile("rally_icon", "AllianceMenuRallies", ShowOffensiveRallies),
                Tile("icon_trophy", "MembersStats", () => ShowMembers(window => window.SetMemberStatsView())),
                Tile("mail_icon", "AllianceMenuMailAll", MailAll)
            )
            .Named("Menu");
}
