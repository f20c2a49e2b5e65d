namespace tovo.Core;

public partial class GameManager
{
    private const int GiftsNamedInToast = 5;

    private static List<AllianceGift> OwnGifts => Game.Instance.PlayerAllianceGifts;

    /// <param name="done">Gets the opened gift, or null after a refusal.</param>
    public void CollectAllianceGift(AllianceGift gift, Action<AllianceGift?> done) =>
        SendBlocking(
            response => RequestManager.Instance.CollectAllianceGift(gift.ID, response),
            response =>
            {
                done(GiftRequestSucceeded(response) ? TakeOpenedGift(gift, response.Message) : null);
                FireUpdateAllianceGiftEvent();
            }
        );

    public void CollectAllAllianceGifts(List<AllianceGift> waiting) =>
        SendBlocking(
            RequestManager.Instance.CollectAllAllianceGifts,
            response =>
            {
                if (!GiftRequestSucceeded(response))
                    return;
                OwnGifts.RemoveAll(waiting.Contains);
                if (response.Message.GetValue("collectedGifts") is { } collected)
                    TakeOpenedGifts([.. collected.Children().Select(gift => new AllianceGift(gift))]);
            }
        );

    public void ClearAllianceGift(AllianceGift gift, Action<bool> done) =>
        ClearGifts(
            response => RequestManager.Instance.ClearAllianceGift(gift.ID, response),
            succeeded =>
            {
                if (succeeded)
                    OwnGifts.Remove(gift);
                done(succeeded);
                FireUpdateAllianceGiftEvent();
            }
        );

    public void ClearSpentAllianceGifts(Action<bool> done) =>
        ClearGifts(RequestManager.Instance.ClearOpenAndExpiredGifts, done);

    private void ClearGifts(Func<Response, IEnumerator> request, Action<bool> done) =>
        StartRoutine(IExchange(request, response => done(GiftRequestSucceeded(response))));

    private static bool GiftRequestSucceeded(Response response)
    {
        if (!response.Succeeded)
            UINotification.Instance.ShowFailure();
        return response.Succeeded;
    }

    private AllianceGift TakeOpenedGift(AllianceGift closed, JsonNode reply)
    {
        var opened = new AllianceGift(reply);
        opened.UpdatePackIdAndPlayerName(closed);
        OwnGifts.Remove(closed);
        OwnGifts.Add(opened);
        AnnounceOpenedGifts(opened.Reward);
        return opened;
    }

    private void TakeOpenedGifts(List<AllianceGift> opened)
    {
        // One may have arrived while the request was on its way.
        OwnGifts.RemoveAll(gift => opened.Exists(other => other.ID == gift.ID));
        OwnGifts.AddRange(opened);
        FireUpdateAllianceGiftEvent();
        if (opened.Count > 0)
            AnnounceOpenedGifts(
                string.Join(", ", opened.Take(GiftsNamedInToast).Select(gift => gift.Reward))
                    + (opened.Count > GiftsNamedInToast ? ", " : "")
            );
    }

    private void AnnounceOpenedGifts(string rewards)
    {
        uiScripts.uiAllianceGifts.UpdateAllianceGiftPoints();
        uiScripts.uiAllianceGiftsNotify.OnUpdateEvent();
        UINotification.Instance.Show(
            Localization.Get("GiftOpenedTitle"),
            Localization.Fact("Rewards", rewards),
            "advisor_circle"
        );
    }
}
