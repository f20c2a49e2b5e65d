namespace Zund.LocalServer.Tutorial;

/// <summary>Tells the client which onboarding the player gets.</summary>
public sealed class TutorialArea : Area
{
    // Left to itself the client assumes type 5, which starts the tutorial.
    private const int NoTutorial = 0;

    // TODO(tutorial): give new players type 5
    public override void DescribeInitialState(Player player, JsonObject state) => state["onboardingType"] = NoTutorial;
}
