/*
 * Makes the HUD buttons for helping allies and for free gold, both hidden at first. Their
 * properties stay null until HelpAll and FreeGold have run.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public Node HelpAllButton { get; private set; } = null!;

    /// <summary>Offers the reward for a first membership.</summary>
    public Node FreeGoldButton { get; private set; } = null!;

    private Node HelpAll() =>
        HelpAllButton = Theme.HudButton("help_icon", "HudHelpAll", () => Manager.HelpAllies(), Tone.Green).Hidden();

    private Node FreeGold() =>
        FreeGoldButton = Theme
            .HudButton("alliance_free_gold", "FreeGold", () => Manager.LaunchJoinAllianceOrAllianceWindow(), Tone.Blue)
            .Hidden();
}
