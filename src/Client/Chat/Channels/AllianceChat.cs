/*
 * Connects to the alliance's chat only for members of an alliance, and offers others a placeholder
 * about joining one instead of a history.
 */
namespace tovo.Chat;

public sealed class AllianceChat() : ChatChannel(Type.Alliance)
{
    /// <summary>
    /// Also false when User is null.
    /// </summary>
    public static bool IsMember => Game.Instance.User is { IsInAlliance: true };

    public override string GetChannelLocalizedName() => Localization.Get("AllianceUppercase");

    public override bool Connect()
    {
        if (IsMember)
            return base.Connect();
        Disconnect(leaveChannel: false);
        // GetHistory looks for this status to show the placeholder.
        ChannelStatus = Status.ConnectError;
        return false;
    }

    public override IReadOnlyList<ChatMessage> GetHistory(bool addTemplate) =>
        addTemplate && ChannelStatus == Status.ConnectError && !IsMember
            ? Placeholder("JoinAlliance")
            : base.GetHistory(addTemplate);

    /// <summary>
    /// Gives each alliance a channel of its own: alliance 42 gets the base id followed by "_42".
    /// </summary>
    protected override void SetGameChannelId() => gameChannelId = $"{baseChannelId}_{Game.Instance.User.AllianceId}";
}
