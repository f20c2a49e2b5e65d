namespace Zund.Services;

/// <summary>The one-store billing plugin's manager object, whose methods are called by name.</summary>
public interface IOneStorePlugin : IDisposable
{
    bool Call(string method, params object[] arguments);
}

/// <summary>The Android activity that the game runs in.</summary>
public interface IAndroidActivity : IDisposable
{
    /// <param name="sendMessage">How the plugin calls back: a method's name and a text.</param>
    IOneStorePlugin? CreateOneStorePlugin(string appId, Action<string, string> sendMessage);
}
