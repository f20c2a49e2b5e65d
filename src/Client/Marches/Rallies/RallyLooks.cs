/*
 * Turns a rally and its two parties into names, sprite names and progress texts. The methods keep
 * no state and read the current time, wonder definitions and player from the game, so a countdown
 * must be asked for again to move on.
 */
namespace tovo.Marches;

/// <summary>How the rally window, its list rows and the march menu all show a rally.</summary>
public static class RallyLooks
{
    public static string Tagged(RallyParty? party) => DisplayName.Join(party?.AllianceAcronym, party?.Name);

    /// <summary>
    /// A wonder without a definition gives an empty name here, where WonderName itself gives null.
    /// </summary>
    public static string TargetName(RallyTarget? target) =>
        target?.Type switch
        {
            ReportTargetType.Wonder => WonderName(target) ?? "",
            ReportTargetType.Fort => Localization.Get(
                "FortLevelTitlePopUp",
                ("FORT", Localization.Get("MonsterFort")),
                ("LEVEL", target.TargetLevel)
            ),
            _ => Tagged(target),
        };

    public static string? WonderName(RallyTarget target) =>
        Game.Instance.GetWonderDefinition(target.WonderType)?.GetLocalizedName();

    /// <summary>
    /// The fort and wonder patterns match only a RallyTarget, so an owner always gets an avatar. A
    /// missing party uses avatar id 0.
    /// </summary>
    public static string Portrait(RallyParty? party) =>
        party switch
        {
            RallyTarget { Type: ReportTargetType.Fort } => "emblem_monster",
            RallyTarget { Type: ReportTargetType.Wonder } => "emblem_wonder",
            _ => User.FindAvatarSprite(party?.AvatarId ?? 0, false),
        };

    public static string Fullness(Rally rally) =>
        $"{Utils.FormatNumber(rally.TroopsRallied)} / {Utils.FormatNumber(rally.TroopCapacity)}";

    /// <returns>False once its time to prepare is over.</returns>
    public static bool ShowCountdown(Rally rally, ProgressBar bar)
    {
        var secondsLeft = (float)(rally.StartTime - Game.Instance.CurrentUtcTime).TotalSeconds;
        if (secondsLeft >= 0)
        {
            // The bar fills as time runs out: with 5 minutes to prepare and 75 seconds left, it
            // stands at 1 - 75 / 300 = 0.75. The lower limit of 1 prevents a division by zero when
            // Minutes is 0.
            bar.Value = 1 - secondsLeft / Math.Max(1, rally.Minutes * 60);
            bar.Text = Localization.Fact("RallyStartsProgressBar", Utils.FormatTime(secondsLeft));
            return true;
        }

        // The time is up, but the rally may still wait for members on their way. Whether it has
        // started is therefore asked first, and only a waiting rally has separate words for its
        // owner and for others.
        var term =
            !rally.WaitingForMembers ? "RallyStartedMessageTitle"
            : rally.IsOwn ? "RallyTimerEndedWaitingMessage"
            : "RallyJoinWaitingForPlayersMessage";
        (bar.Value, bar.Text) = (1, Localization.Get(term));
        bar.Fill.SpriteName = rally.WaitingForMembers ? "progress_bar_orange" : "progress_bar_green";
        return false;
    }
}
