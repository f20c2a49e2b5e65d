/*
 * Lays out the player's profile screen: identity over a banner, the main figures beside the lord's
 * card, the troops, and a footer that leads to account and settings. Build calls the smaller
 * builders and stores labels, icons, bars and grids in fields on the way, partly through out
 * parameters. Captions and icons are fixed here, while the player's own values are written to
 * those fields after building. Taps are tied to their handlers as the tree is made.
 */
namespace tovo.Heroes;

public sealed partial class UnityUIPlayerPofile
{
    /// <summary>
    /// The grid of troops and the notice for having none are both built into one list, so choosing
    /// which of them shows is left to the code that fills them. The lord's card is kept in a field
    /// so that it can be reached after building.
    /// </summary>
    protected override Node Build() =>
        Theme.Screen(
            "PlayerProfileTitle",
            Close,
            Theme.Banner("profile_terrace", height: 400).With(Identity().Cover().Pad(40, 20)),
            Ui.Row(
                    Theme.Gap,
                    Theme
                        .Card(
                            Theme.Stat("Power", out powerAmount, "icon_power"),
                            Theme.Stat("ProfileKills", out killsAmount, "icon_skull"),
                            StaminaRow()
                        )
                        .Grow(),
                    _lordCard = LordCard()
                )
                .EqualHeights(),
            Theme.Section("Troops"),
            Ui.Row(
                    Theme.SmallGap,
                    Figure("ProfileTotalTroops", "emblem_army", out totalUnitsAmount),
                    Figure("ProfileTroopPower", "icon_sword", out troopPowerAmount),
                    Figure("ProfileFreeBeds", "heal_icon", out hospitalCapacityAmount)
                )
                .EqualHeights(),
            Theme
                .Well(
                    Theme.List(
                        _troopRows = Ui.Grid(4, Theme.SmallGap),
                        _noTroops = Theme.Empty("ProfileNoTroops", "train_icon")
                    )
                )
                .Grow(),
            Theme.Footer(
                LordWidgets.FooterButton("ProfileAccount", "icon_player", OpenAccount),
                LordWidgets.FooterButton("ProfileConnectivity", "more_connectivity", OpenConnectivity),
                LordWidgets.FooterButton("ProfileOptions", "icon_settings", OpenGameOptions),
                LordWidgets.FooterButton("ProfileNotifications", "more_notifications", OpenNotifications)
            )
        );

    /// <summary>
    /// The flag is assigned inside parentheses so that the field gets the icon itself and not the
    /// result of the calls chained after it. The adviser's icon starts without a picture and the
    /// side label without text. The width limit keeps a long side name from crowding the flag and
    /// the player's id.
    /// </summary>
    private Node Identity() =>
        Ui.Row(
            28,
            Theme
                .Portrait(out playerIcon, size: 280)
                .With(Theme.Icon("icon_edit", 64).Anchor(Align.BottomRight))
                .OnClick(OpenPlayerAvatar)
                .Named("Change Avatar"),
            Ui.Column(
                    6,
                    Ui.Row(
                        Theme.SmallGap,
                        playerName = Theme.Title().Plain().TextAlign(Align.Left).Grow(),
                        Theme.IconButton("icon_edit", OpenChangeName, size: 80).Named("Change Name")
                    ),
                    allianceName = Theme.Outlined().Plain().OneLine().Tint(Palette.BrightGold).TextAlign(Align.Left),
                    Ui.Row(
                        Theme.SmallGap,
                        (flag = Theme.Icon("emblem_standard", 80)).OnClick(OpenChangeFlag).Named("Change Flag"),
                        Theme.Pill(playerId = Theme.Strong().FontSize(30).OneLine()),
                        Ui.Spacer(),
                        Theme
                            .Pressable(
                                Theme
                                    .Pill(
                                        _adviser = Theme.Icon(size: 76),
                                        _side = Theme.Strong().FontSize(30).OneLine()
                                    )
                                    .Pad(6, 4, 24, 4)
                                    .MaxWidth(310)
                            )
                            .Node.Add<UIChangePlayerSideButton>()
                            .Named("Change Side")
                    )
                )
                .Grow()
        );

    /// <summary>
    /// The row as a whole takes the tap, so the plus at its end needs no handler of its own.
    /// </summary>
    private Node StaminaRow() =>
        Ui.Row(
                Theme.SmallGap,
                Theme.Icon("icon_stamina", 48),
                staminaProgressBar = Theme.ProgressBar(Tone.Plain).Grow(),
                Theme.Plus(72)
            )
            .OnClick(OpenStamina)
            .Named("Refill Stamina");

    /// <summary>
    /// Being static, it can tie the tap only to a static OpenLord; a handler that needs this view's
    /// state would mean dropping the modifier here too.
    /// </summary>
    private static Node LordCard() =>
        Theme
            .Card(
                Tone.Blue,
                Node.With<UIHeroDisplay>().Align(Align.Center),
                Theme.Strong("ProfileLord").OneLine().Centered()
            )
            .Width(300)
            .OnClick(OpenLord)
            .Named("Open Lord");

    /// <summary>
    /// Makes one captioned figure and hands its label back through value, so the caller can fill it
    /// later. Build uses it for total troops, troop power and free beds, which stand in one row;
    /// one line and a width of at most 230 keep a long number from pushing its neighbours aside.
    /// </summary>
    private static Node Figure(string term, string icon, out Label value) =>
        Theme
            .Well(
                Theme.Caption(term).Centered().OneLine(),
                Ui.Row(8, Theme.Icon(icon, 48), value = Theme.Strong().FontSize(30).OneLine().MaxWidth(230))
                    .Align(Align.Center)
            )
            .Pad(12, 14)
            .Grow();
}
