namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Tells the server which friends have been invited.</summary>
    public void SaveReferrer(JsonNode data) => StartRoutine(ISaveReferrer(data));

    private IEnumerator ISaveReferrer(JsonNode data)
    {
        BlockUI();
        yield return m_RequestManager.SetFBReferrer(data, new Response());
        yield return null;
        UnBlockUI();
    }
}
