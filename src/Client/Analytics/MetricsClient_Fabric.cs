namespace tovo.Metrics;

/// <summary>The crash reporter: errors that the game survived.</summary>
public sealed partial class MetricsClient_Fabric : MetricsClient
{
    public override void RecordCustomException(Exception exception) =>
        Queue(() => PhoneServices.Current.Crashes.LogException(exception));
}
