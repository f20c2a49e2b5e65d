namespace tovo.Accounts;

/// <summary>Hands a prefilled letter for the support to the device's mail program.</summary>
public static class SupportMail
{
    public const string Payments = "ContactPaymentIssuesButton";
    public const string LostAccount = "ContactLostAccountButton";
    public const string Bug = "ContactReportBugButton";
    public const string Feedback = "ContactFeedbackButton";

    /// <summary>A letter that names the player, whose id stands between two random numbers of three digits.</summary>
    public static void SendSupportMail(string subjectTerm)
    {
        var user = Game.Instance.User;
        var greeting = Localization.Get("ContactPlayerMessagePredefinedText", ("PLAYER_NAME", user.Name));
        Open(
            Localization.Get(subjectTerm),
            $"{greeting} ### {Rng.Range(100, 1000)}{user.Id}{Rng.Range(100, 1000)}\n---\n"
        );
    }

    public static void Open(string subject, string opening)
    {
        var device = PhoneServices.Current.Device;
        var body =
            $"{opening}\n\n\n\n________\n\nPlease Do Not Modify This"
            + $"\n\nModel: {device.Model}\n\nOS: {device.OperatingSystem}\n\n________";
        var address = ZundEnvironment.Instance.SupportEmail;
        Utils.OpenUrl($"mailto:{address}?subject={Utils.EscapeURL(subject)}&body={Utils.EscapeURL(body)}");
    }
}
