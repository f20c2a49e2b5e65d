/*
 * Asks the server about wonder titles and garrisons, and grants titles. Answers about titles go
 * into the shared Game.WonderTitles, and UpdateWonderTitles then tells the open windows to redraw;
 * the other two requests answer only through the callback they are given.
 */
namespace tovo.Core;

public partial class GameManager
{
    public static Signal UpdateWonderTitles { get; } = new();

    /// <summary>A wonder or a title has a new holder.</summary>
    public static Signal WonderChanged { get; } = new();

    /// <summary>
    /// Holders belong to one kingdom at a time: each accepted reply replaces those of the kingdom
    /// asked about before, and a refusal clears them.
    /// </summary>
    public void GetWonderTitles(int realKingdomId, bool loader = true) =>
        Server.Ask(
            this,
            response => m_RequestManager.RequestGetWonderTitles($"{realKingdomId}", response),
            accepted: ReadTitles,
            refused: refusal =>
            {
                ForgetTitles();
                Server.Explain(refusal);
            },
            loader: loader
        );

    /// <param name="callback">Gets the refusal, or null.</param>
    public void AssignTitle(int kingdomId, int userId, int titleId, Action<Response?> callback) =>
        Server.Ask(
            this,
            response => m_RequestManager.AssignWonderTitle(kingdomId, userId, titleId, response),
            accepted: _ => callback(null),
            refused: callback,
            loader: true
        );

    /// <summary>
    /// Only an accepted reply reaches onSuccess. The casts to uint drop any fraction of the
    /// coordinates.
    /// </summary>
    public void GetWonderGarrison(Vector2 wonder, Action<EmbassyBuildingDetails> onSuccess, bool loader = true) =>
        Server.Ask(
            this,
            response => m_RequestManager.CheckTargetEmbassy((uint)wonder.X, (uint)wonder.Y, response),
            accepted: reply => onSuccess(new(reply)),
            loader: loader
        );

    private static void ForgetTitles()
    {
        foreach (var title in Game.WonderTitles.Values)
            title.Reset();
    }

    private static void ReadTitles(JsonNode reply)
    {
        // Clearing first leaves a title that the reply doesn't mention without a holder.
        ForgetTitles();
        if (reply.GetValue("titles") is not { } held)
        {
            Log.Error("Error receiveing titles");
            return;
        }
        foreach (var json in held.Elements())
            if (Game.WonderTitles.TryGetValue(json.UInt("titleId"), out var title))
                title.AssignPlayer(json);
            else
                Log.Error("Title not found! Title id:{Id}", json.UInt("titleId"));
        // Fires once, after the whole list is read, so listeners don't draw a half-filled set.
        UpdateWonderTitles.Fire();
    }
}
