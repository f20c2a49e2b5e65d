namespace tovo.Metrics;

/// <summary>The crash reporter: errors that the game survived.</summary>
public sealed class MetricsClient_Fabric : MetricsClient
{
    public override void SetUser(User user) => Queue(() => PhoneServices.Current.Crashes.SetUserId(user.Id.ToString()));

    public override void RecordCustomException(Exception exception) =>
        Queue(() => PhoneServices.Current.Crashes.LogException(exception));
}
