using static tovo.Accounts.ZundGPGS;

namespace tovo.Accounts;

public sealed partial class StandInView
{
    /// <summary>
    /// The order here is the order on screen. Each Id also forms two text keys, "Achievement.{Id}"
    /// and the same with ".how", so a new entry needs both texts.
    /// </summary>
    private static readonly (string Id, string Icon)[] AllAchievements =
    [
        (achievement_increase_your_power, "icon_power"),
        (achievement_upgrade_the_hq, "construction_icon"),
        (achievement_train_20_rifle_sharpshooters, "train_icon"),
        (achievement_commander_level, "icon_crown"),
        (achievement_university, "research_icon"),
        (achievement_join_alliance, "icon_alliance"),
        (achievement_research_ordnance_bl_60pounder, "icon_sword"),
        (achievement_research_scouting_ix, "scout_icon"),
        (achievement_train_10k_renault_f17, "rally_icon"),
        (achievement_hq_level_19, "icon_castle"),
    ];

    /// <summary>
    /// A new kind of sheet needs its own arm here, or showing it throws. The video is the one
    /// layout without the common frame; it answers 0 when watched and null when not.
    /// </summary>
    private static Node Build(StandInSheet sheet) =>
        sheet switch
        {
            StandInSheet.Picker picker => Picker(picker),
            StandInSheet.Invitation invitation => Invitation(invitation),
            StandInSheet.Achievements achievements => Sheet(
                Theme.Title("GoogleAchievements"),
                Theme.List([.. AllAchievements.Select(one => Achievement(one, achievements.Unlocked.Contains(one.Id)))])
            ),
            StandInSheet.Leaderboards boards => Sheet(
                Theme.Title("GoogleLeaderboards"),
                Board(boards, leaderboard_troops_killed),
                Board(boards, leaderboard_mercenaries_destroyed)
            ),
            StandInSheet.Video video => new Node().Add(
                new VideoPlacard(video.Seconds, isWatched => Desk?.Answer(isWatched ? 0 : null))
            ),
            StandInSheet.Share share => Sheet(
                Theme.Title("ReferralShare"),
                Theme.Card(Theme.Body(text: share.Text).Plain()),
                AccountWidgets.IconButton("icon_copy", "StandInCopy", () => Copy(share.Text), Tone.Green)
            ),
            _ => throw new ArgumentException($"There is no layout for {sheet}", nameof(sheet)),
        };

    /// <summary>
    /// The notice is appended after the content, so callers must not add it themselves.
    /// </summary>
    private static Node Sheet(Label title, params Node[] content) =>
        Theme.Scrim(Theme.DarkDialogBox(title, Dismiss, [.. content, Theme.Caption("StandInNotice").Centered()]));

    /// <summary>
    /// The answer is the person's position in picker.People, counted from zero: tapping the third
    /// row answers 2. Sorting or filtering the rows before the index is taken would therefore pick
    /// the wrong person.
    /// </summary>
    private static Node Picker(StandInSheet.Picker picker) =>
        Sheet(
            Theme.Title("StandInPickTitle"),
            [
                Ui.Row(
                    Theme.Gap,
                    Theme.Icon(picker.IsGamesService ? AccountWidgets.GamesIcon : AccountWidgets.FacebookIcon, 120),
                    Theme.Body("StandInPick").Grow()
                ),
                .. picker.People.Select(
                    (person, index) => Person(person, Theme.Icon("icon_next")).OnClick(() => Desk?.Answer(index))
                ),
            ]
        );

    /// <summary>
    /// Send answers 0, whatever the number of recipients. Cancel and the frame's close action both
    /// go through Dismiss.
    /// </summary>
    private static Node Invitation(StandInSheet.Invitation invitation) =>
        Sheet(
            Theme.Title(text: invitation.Title),
            AccountWidgets.Emblem(Theme.Icon("mail_icon")),
            Theme.Card(Theme.Body(text: invitation.Message)),
            Theme.Strong(text: Localization.Get("StandInRecipients", ("COUNT", invitation.Recipients))).Centered(),
            Theme.Buttons(
                Theme.Button("Cancel", Dismiss, Tone.Plain),
                Theme.Button("StandInSend", () => Desk?.Answer(0))
            )
        );

    /// <summary>
    /// A locked achievement keeps its texts and differs by a grey icon and a lock in place of the
    /// check mark.
    /// </summary>
    private static Node Achievement((string Id, string Icon) achievement, bool isUnlocked) =>
        Theme.CardRow(
            Theme.Icon(achievement.Icon, 88).Do(icon => icon.Grey = !isUnlocked),
            Ui.Column(Theme.Strong($"Achievement.{achievement.Id}"), Theme.Caption($"Achievement.{achievement.Id}.how"))
                .Grow(),
            Theme.Icon(isUnlocked ? "mark_check" : "icon_lock")
        );

    /// <summary>
    /// Someone without a score on this board is still listed, with the default score. Scores of 50,
    /// none and 70 appear as 70, 50, 0, and equal scores keep the order of boards.Rows.
    /// </summary>
    private static Node Board(StandInSheet.Leaderboards boards, string id) =>
        Ui.Column(
            Theme.SmallGap,
            [
                Theme.Section($"Leaderboard.{id}"),
                .. from row in boards.Rows
                let score = row.Scores.GetValueOrDefault(id)
                orderby score descending
                select Person(row.Person, Theme.Strong(text: Utils.FormatNumber(score))),
            ]
        );

    /// <summary>
    /// The caller supplies the last element: an arrow in the picker, a score on a board.
    /// </summary>
    private static Node Person(LocalPerson person, Node end) =>
        Theme.CardRow(Theme.Portrait(out _, person.Portrait, 104), Theme.Strong(text: person.Name).Grow(), end);
}
