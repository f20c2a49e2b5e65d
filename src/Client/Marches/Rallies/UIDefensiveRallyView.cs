namespace tovo.Marches;

/// <summary>The rallies against the player, an ally or the alliance's wonder.</summary>
public sealed class UIDefensiveRallyView : RallyListView
{
    private const int CastleLevelToStandAlone = 15;

    protected override ReactiveDictionary<uint, Rally> Rallies => Game.Instance.DefensiveRallies;
    protected override bool LacksAlliance =>
        !Game.Instance.User.IsInAlliance
        && Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE) < CastleLevelToStandAlone;
    protected override string NoRallyTerm => "HallOfWarNoEnemyRallies";
}
