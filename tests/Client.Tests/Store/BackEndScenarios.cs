/*
 * Drives the store code that talks to validation back ends and platform bridges, with no real shop
 * behind it. The purchase scenarios play from a saved game, then call adapter or window methods
 * directly and judge them by the requests sent, the reports logged and the gold held. The bridge
 * scenario starts from a blank stage and hands the manager a fake activity that also serves as its
 * plugin. That fake keeps the callback it was given and answers through it, so a command's whole
 * round trip runs inside the scenario.
 */
namespace Zund.Client.Tests.Store;

public class BackEndScenarios
{
    private static uint Gold => Game.Instance.GoldAmount;

    [Scenario]
    public void OfTheOtherValidationsOnlyThatWithAReceiptIsCredited()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (adapter, gold) = (Stage.Find<PlatformIAPStore>()!, Gold);

        // The refusal leaves a paid purchase pending, for the iOS path to take up.
        game.Server.Intercept = (route, _) => route.EndsWith("validateTransaction") ? new(500) : null;
        // The refusal is lifted only after BuyPack has returned, so the pack's own validation
        // meets the 500 and nothing is credited yet.
        game.BuyPack(1).Server.Intercept = null;
        var purchase = adapter.FindProduct("zund_gold_1")!;
        adapter.appleValidate(purchase);
        adapter.appleValidate(purchase);
        game.Wait(1);
        // Single fails unless exactly one sent body carries a receipt, so the second appleValidate
        // call must not send another.
        Assert.Equal("USD", game.Sent("validateTransaction").Single(body => body.Has("receipt")).Text("currencyCode"));
        Assert.Equal((gold + 200, false), (Gold, purchase.HasReceipt));

        game.Run(adapter.validateEditorPurchaseIEnum("zund_gold_1"));
        // Collects the two callback results in order: false for the request the local server
        // answers, then true for the one met by the bare 200.
        List<bool> answers = [];
        game.Run(IAPStoreManager.Instance.validateFBPurchaseIenum("zund_gold_1/7", answers.Add));
        game.Server.Intercept = (route, _) => route.EndsWith("validateTransaction") ? new(200) : null;
        game.Run(IAPStoreManager.Instance.validateFBPurchaseIenum("zund_gold_1/8", answers.Add));
        game.Wait(1);
        Assert.Equal([false, true], answers);
        // Still 200 above the start: neither the editor validation nor the accepted Facebook one
        // may add gold.
        Assert.Equal(gold + 200, Gold);
    }

    [Scenario]
    public void FacebookReadsTheProductPageAndHearsOfPurchases()
    {
        using var game = Play.From(Saves.NewPlayer).Tolerate("FbPayments login result");
        game.BuyPack(1);
        Assert.Contains("""social purchase {"value":0.99,"currency":"USD",""", game.Reports);
        GameManager.Instance.BuyProductWithId("zund_charter");
        game.Pay();
        Assert.Contains("""social purchase {"value":9.99,"currency":"USD",""", game.Reports);

        var payments = Stage.Root.AddChild(Node.With<FBPayments>());
        game.Tap("Alex Marsh").Frames(2);
        payments.BuyPack();
        game.Frames(2);
        Assert.Equal(
            (IAPSettings.Instance.FacebookProductUrl, "0.99"),
            (payments.Product!.productId, payments.Product.price)
        );
    }

    [Scenario]
    public void TheOneStoreBridgeTalksToItsPlugin()
    {
        using var game = Play.Blank();
        // With a null activity, as on a desktop, Init has no plugin to create and must only log
        // that.
        new Node("Desktop", Stage.Root).Add(new OneStoreIapManager(null)).Init("app");
        Assert.Contains(game.Logged, line => line.EndsWith("iap>os> no iapManager"));

        var (android, answer) = (new Android(), "");
        var bridge = new Node("Android", Stage.Root).Add(new OneStoreIapManager(android));
        bridge.onRequestProductDataResponse += text => answer = text;
        bridge.Init(IAPSettings.Instance.OneStoreAppId);
        bridge.SendCommandRequest("request_product_info", ["zund_gold_1"], changeFlag: false);
        bridge.Destroy();
        // Sent after Destroy. Had it reached the plugin, the echo would have replaced the answer
        // with one ending in "too_late".
        bridge.SendCommandRequest("too_late", [], changeFlag: false);
        Assert.Equal(("zund request_product_info", true), (answer, android.IsReleased));
    }

    private sealed class Android : IAndroidActivity, IOneStorePlugin
    {
        private Action<string, string>? _sendMessage;

        public bool IsReleased { get; private set; }

        public IOneStorePlugin CreateOneStorePlugin(string appId, Action<string, string> sendMessage)
        {
            _sendMessage = sendMessage;
            return this;
        }

        public bool Call(string method, params object[] arguments)
        {
            // Echoes the first and third arguments through the stored callback, which is why the
            // expected answer is "zund request_product_info". The callback is set in
            // CreateOneStorePlugin, so that must run first.
            if (method == "CommandRequest")
                _sendMessage!("CommandComplete", $"{arguments[0]} {arguments[2]}");
            return true;
        }

        public void Dispose() => IsReleased = true;
    }
}
