/*
 * Lists the offensive rallies and asks for an alliance whatever the castle's level, unlike the
 * defensive tab.
 */
namespace tovo.Marches;

/// <summary>The rallies of the player's alliance.</summary>
public sealed class UIOffensiveRallyView : RallyListView
{
    protected override ReactiveDictionary<uint, Rally> Rallies => Game.Instance.Rallies;
    protected override bool LacksAlliance => !Game.Instance.User.IsInAlliance;
    protected override string NoRallyTerm => "HallOfWarNoRallies";
}
