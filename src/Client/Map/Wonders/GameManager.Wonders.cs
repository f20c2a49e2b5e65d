namespace tovo.Core;

public partial class GameManager
{
    public static Signal UpdateWonderTitles { get; } = new();

    public void GetWonderTitles(int realKingdomId) =>
        SendBlocking(response => m_RequestManager.RequestGetWonderTitles($"{realKingdomId}", response), ReadTitles);

    public void AssignTitle(int kingdomId, int userId, int titleId, Action<bool> callback) =>
        SendBlocking(
            response => m_RequestManager.AssignWonderTitle(kingdomId, userId, titleId, response),
            response => callback(response.Succeeded)
        );

    public void GetWonderGarrison(Vector2 wonder, Action<EmbassyBuildingDetails> onSuccess) =>
        SendBlocking(
            response => m_RequestManager.CheckTargetEmbassy((uint)wonder.X, (uint)wonder.Y, response),
            response =>
            {
                if (response.Succeeded)
                    onSuccess(new(response.Message));
                else
                    UINotification.Instance.ShowRefusal(response);
            }
        );

    private static void ReadTitles(Response response)
    {
        foreach (var title in Game.WonderTitles.Values)
            title.Reset();
        if (!response.Succeeded)
        {
            UINotification.Instance.ShowRefusal(response);
            return;
        }
        if (response.Message.GetValue("titles") is not { } held)
        {
            Log.Error("Error receiveing titles");
            return;
        }
        foreach (var json in held.Elements())
            if (Game.WonderTitles.TryGetValue(json.UInt("titleId"), out var title))
                title.AssignPlayer(json);
            else
                Log.Error("Title not found! Title id:{Id}", json.UInt("titleId"));
        UpdateWonderTitles.Fire();
    }
}
