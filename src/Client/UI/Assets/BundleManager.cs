namespace tovo.UI;

/// <summary>The loader of published art that the game uses. Bundles stay loaded for the rest of the run.</summary>
public sealed class BundleManager : BundleLoader
{
    public static BundleManager? Instance { get; private set; }

    protected override string StoragePath => "AssetBundles/Production/";

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            Node.Destroy();
            return;
        }
        Instance = this;
        base.OnCreated();
    }
}
