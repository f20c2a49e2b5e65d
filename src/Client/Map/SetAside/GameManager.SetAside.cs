namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    /// <param name="_localPos">In the map parent's space.</param>
    public void GoToMapWorldPosCheckScene(Vector3 _localPos) =>
        StartRoutine(GoTo(map => map.CenterWorldPosition(_localPos, smooth: false), clearsHistory: false));

    public void SubscribeToMapZone(JsonArray cellsArray, bool isFirstSubscribe) =>
        StartRoutine(SubscribeToMapZoneIEnum(cellsArray, isFirstSubscribe));
}
