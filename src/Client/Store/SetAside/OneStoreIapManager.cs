/*
 * Passes commands to the billing plugin and takes its answers back. Init must come first, since it
 * creates the plugin; without one, SendCommandRequest does nothing. Answers arrive in Receive,
 * which hands them on by method name: CommandComplete raises onRequestProductDataResponse, while
 * PurchaseComplete only logs.
 */
namespace tovo.Store;

/// <summary>The bridge to the one-store billing plugin, for a build that is sold there.</summary>
/// <param name="currentActivity">Null anywhere but on Android.</param>
public sealed class OneStoreIapManager(IAndroidActivity? currentActivity) : Component
{
    public delegate void StringResponse(string text);

    private IOneStorePlugin? iapManager;
    private string appId = "";

    public event StringResponse? onRequestProductDataResponse;

    public static OneStoreIapManager? Instance { get; private set; }

    public void Init(string applicationId)
    {
        appId = applicationId;
        if (currentActivity == null)
            Log.Information("iap>os> no activity");
        // Without an activity the plugin is null too, so both messages are logged and the object
        // stays idle.
        iapManager = currentActivity?.CreateOneStorePlugin(appId, Receive);
        if (iapManager == null)
            Log.Information("iap>os> no iapManager");
        else if (iapManager.Call("InitPlugin", !ZundEnvironment.Instance.IsProductionBuild))
            Log.Information("iap>os> call succesefull");
        else
            Log.Information("iap>os>Init Fail");
    }

    public void SendCommandRequest(string methodName, string[] productIds, bool changeFlag) =>
        iapManager?.Call("CommandRequest", appId, productIds, methodName, changeFlag);

    public void CommandComplete(string text)
    {
        Log.Information("iap>Result of command request = {Text:l}", text);
        onRequestProductDataResponse?.Invoke(text);
    }

    public void PurchaseComplete(string text) => Log.Information("iap>Result of payment request = {Text:l}", text);

    public void Destroy()
    {
        // Both references are set to null after disposal, so a second call does nothing, and a
        // later Init finds no activity to create a plugin from.
        iapManager?.Dispose();
        currentActivity?.Dispose();
        (iapManager, currentActivity) = (null, null);
    }

    protected override void OnStarted() => Instance = this;

    private void Receive(string method, string text)
    {
        // The plugin's text is compared with the C# method names, so renaming either method breaks
        // the link to the plugin. Other names are ignored.
        if (method == nameof(CommandComplete))
            CommandComplete(text);
        else if (method == nameof(PurchaseComplete))
            PurchaseComplete(text);
    }
}
