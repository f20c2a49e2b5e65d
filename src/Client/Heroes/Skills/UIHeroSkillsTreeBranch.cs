/*
 * Draws one requirement line in two colours and shows one of them at a time. The tree calls
 * UpdateTreeBranch when points change, and OnEnabled does so for a line that has just been made.
 */
namespace tovo.Heroes;

/// <summary>The line from a required skill to <paramref name="condition"/>, lit once that skill's requirements are met.</summary>
public sealed class UIHeroSkillsTreeBranch(UIHeroSkillTree tree, int required, int condition) : View
{
    private Node enabledBranch = null!;
    private Node disabledBranch = null!;

    public bool IsLit => enabledBranch.Active;

    public void UpdateTreeBranch()
    {
        // Tests the skill at the end of the line, not the required one, so two lines into the same
        // skill light up together.
        var isLit = tree.Sheet.AreRequirementsMet(condition);
        enabledBranch.SetActive(isLit);
        disabledBranch.SetActive(!isLit);
    }

    protected override Node Build() =>
        Ui.Stack(disabledBranch = Line(Color.Hex(0x556373)), enabledBranch = Line(Palette.Gold));

    protected override void OnEnabled() => UpdateTreeBranch();

    private Node Line(Color color)
    {
        var (start, end) = (SkillTreeLayout.Tops[required], SkillTreeLayout.Tops[condition]);
        // Moves both ends from the top of a card to its middle. The bend lies half a gutter before
        // the end card's top: 280 for a top at 300 and a gutter of 40.
        var toMiddle = new Vector2(0, SkillTreeLayout.ItemHeight / 2);
        return new Node("Line").Add(
            new BranchLine(start + toMiddle, end.Y - SkillTreeLayout.Gutter / 2, end + toMiddle) { Color = color }
        );
    }
}
