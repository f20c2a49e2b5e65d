namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Tells the server which friends have been invited.</summary>
    public void SaveReferrer(JsonNode data) =>
        Server.Ask(
            this,
            response => m_RequestManager.SetFBReferrer(data, response),
            refused: Server.Silently,
            loader: true
        );
}
