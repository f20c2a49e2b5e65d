namespace tovo.Store;

/// <summary>A pack whose artwork comes from an asset bundle.</summary>
public class IAPStoreProductAssetBundle : IAPStoreProduct
{
    public IAPStoreProductAssetBundle(JsonNode? json)
        : base(json)
    {
        if (PackType != PackTypeEnum.Subscription)
            PackType = PackTypeEnum.SpecialCustom;
        var timers = json.GetValue("fakeTimer");
        FakeTimerDuration = timers.Int("default", timers.Int(Game.Instance.StoreGroup ?? ""));
        BundleName = json.Text("bundleName");
    }

    public IAPStoreProductAssetBundle(Subscription subscription)
        : base(subscription) { }

    /// <summary>Minutes of the looping countdown on the promotion screens; 0 for none.</summary>
    public int FakeTimerDuration { get; }
    public string BundleName { get; init; } = "";
}
