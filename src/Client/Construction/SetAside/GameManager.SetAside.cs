using static tovo.City.BuildingsTypes;

namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    /// <summary>Has no effect: <see cref="GuideBuildingUpgrade"/> has taken over from it.</summary>
    public void HighlighBuilding(int buildingType, int maxLevel) { }

    /// <summary>Tears the building on the active tile down. Decorations are removed by the other form.</summary>
    public void InstantDemolish() => StartRoutine(Server.UntilLogIn(IInstantDemolish(activeTileId)));

    private IEnumerator IInstantDemolish(int tile)
    {
        if (Game.Instance.GetBuilding(tile)?.Type == EMBASSY)
            yield return ISendReinforcementsHome();
        yield return Server.Ask(
            this,
            response => m_RequestManager.InstantDemolish(tile, response),
            accepted: _ =>
            {
                Game.Instance.DemolishBuilding(tile);
                UpdateIncomingMarches.Fire();
                ForgetBuilding(tile);
                UIWindow.ShowClean(null);
            },
            loader: true
        );
    }
}
