/*
 * Builds the node trees of three scenes. LoadStart assembles the long-lived services at start-up
 * and attaches them to the stage itself, while Load hands the builder for Main or City to
 * Scenes.Load. Main carries GameManager with the interface it builds, and City only CityManager.
 */
namespace tovo;

/// <summary>What each scene holds. A scene is built off the stage, so no hook runs before all of it exists.</summary>
public static class GameScenes
{
    public const string Start = "Start Scene";
    public const string Main = "Main";
    public const string City = "City";

    /// <summary>
    /// Start is refused here like any unknown name: the ArgumentException comes while the arguments
    /// are evaluated, before Scenes.Load is called.
    /// </summary>
    public static SceneLoad Load(string name, bool additive = false) =>
        Scenes.Load(
            name,
            name switch
            {
                Main => BuildMain,
                City => BuildCity,
                _ => throw new ArgumentException($"There is no scene named {name}", nameof(name)),
            },
            additive
        );

    /// <summary>All that the start scene holds outlives it, so it goes straight among the persistent nodes.</summary>
    public static void LoadStart()
    {
        var scene = new Node(Start);
        var metrics = scene.AddChild(Node.With<MetricsManager>());
        // Filled before the scene is attached, so the manager has its clients when its hooks first
        // run.
        metrics.metricsClients.AddRange(
            metrics.Node.Add<MetricsClient_AWS>(),
            metrics.Node.Add<MetricsClient_Fabric>(),
            metrics.Node.Add<MetricsClient_Firebase>(),
            metrics.Node.Add<MetricsClient_UnityAnalytics>()
        );
        scene.AddChild(Node.With<SoundManager>());
        scene.AddChild(Node.With<FirebaseManager>());
        scene.AddChild(Node.With<AppsFlyerManager>());
        scene.AddChild(Node.With<HTTPRequestManager>());
        scene.AddChild(Node.With<GameStateManager>());
        scene.AddChild(Node.With<BundleManager>());
        scene.AddChild(Node.With<ResourceLoader>());
        scene.AddChild(Node.With<FontHelper>());
        scene.AddChild(Node.With<PomeloManager>());
        scene.AddChild(Node.With<StartSceneManager>());
        scene.AddChild(Node.With<NetworkConnectionManager>());
        scene.AddChild(Node.With<NativeDialogView>());
        scene.AddChild(Node.With<StandInView>());
        // Must stay last: attached earlier, the first services could run their hooks before the
        // later ones exist.
        Stage.Persistent.AddChild(scene);
    }

    private static void BuildMain(Node scene)
    {
        var manager = scene.AddChild(Node.With<GameManager>());
        // Creates uiWindows, which the city view's activation reads, so it has to come first.
        manager.BuildUI(scene);
        manager.uiWindows.cityView.SetActive(true);
        manager.uiLayers.Clouds.Node.AddChild(Node.With<TransitionAnimationController>());
        scene.AddChild(Node.With<QuickActionsHandler>());
        scene.AddChild(IAPStoreManager.Create());
    }

    private static void BuildCity(Node scene) => scene.AddChild(Node.With<CityManager>());
}
