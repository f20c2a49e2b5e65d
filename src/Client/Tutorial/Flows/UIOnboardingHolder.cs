/*
 * Creates the three tutorial flows as hidden children of its node and has their graphs written
 * into them. Showing a flow later starts its machine, and HideFlows hides all three.
 */
namespace tovo.Tutorial;

/// <summary>The three flows, which start hidden.</summary>
public sealed partial class UIOnboardingHolder : Component
{
    /// <summary>The flow that a skip closes, besides the short ones.</summary>
    public UIOnboarding? curentOnboarding { get; private set; }
    public UIOnboarding onboardingTutorial { get; private set; } = null!;
    public UIOnboarding train { get; private set; } = null!;
    public UIOnboarding research { get; private set; } = null!;

    public void HideFlows()
    {
        foreach (var flow in (UIOnboarding[])[onboardingTutorial, train, research])
            flow.SetActive(false);
    }

    /// <summary>
    /// Until this is called curentOnboarding is null, and a skip hides only the short flows.
    /// </summary>
    public void SetCurrentOnboarding() => curentOnboarding = onboardingTutorial;

    protected override void OnAttached()
    {
        onboardingTutorial = Flow(UIOnboarding.MainFlow);
        train = Flow(UIOnboarding.TrainFlow);
        research = Flow(UIOnboarding.ResearchFlow);
        // FirstStepsGraph takes the flow's machine as it is constructed, so the flows have to be
        // created before any graph.
        new FirstStepsGraph(onboardingTutorial).Write();
        ShortFlowGraphs.Write(this);
    }

    private UIOnboarding Flow(string name) => Node.With<UIOnboarding>(name).Hidden().In(Node);
}
