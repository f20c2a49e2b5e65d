/*
 * Sends the player's requests to open or clear alliance gifts and brings the local gift list in
 * line with the replies. An accepted opening yields new AllianceGift objects that replace the
 * closed ones, followed by a toast naming the rewards. Views are told through the gifts signal,
 * and through callbacks where the caller has a row or button to restore. The list holds plain
 * references, so callers must pass the very objects that are in it.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>
    /// With seven opened gifts, the toast names the first five and ends in a comma; with exactly
    /// five, there is no trailing comma.
    /// </summary>
    private const int GiftsNamedInToast = 5;

    private static List<AllianceGift> OwnGifts => Game.Instance.PlayerAllianceGifts;

    /// <param name="done">Gets the opened gift, or null after a refusal.</param>
    public void CollectAllianceGift(AllianceGift gift, Action<AllianceGift?> done) =>
        Server.Ask(
            this,
            response => m_RequestManager.CollectAllianceGift(gift.ID, response),
            accepted: reply => done(TakeOpenedGift(gift, reply)),
            refused: refusal =>
            {
                Server.Explain(refusal);
                done(null);
            },
            answered: _ => FireUpdateAllianceGiftEvent(),
            loader: true
        );

    public void CollectAllAllianceGifts(List<AllianceGift> waiting) =>
        Server.Ask(
            this,
            m_RequestManager.CollectAllAllianceGifts,
            accepted: reply =>
            {
                // AllianceGift defines no equality of its own, so Contains matches by reference.
                OwnGifts.RemoveAll(waiting.Contains);
                if (reply.GetValue("collectedGifts") is { } collected)
                    TakeOpenedGifts([.. collected.Children().Select(gift => new AllianceGift(gift))]);
            },
            loader: true
        );

    /// <summary>
    /// The combined delegate runs in order: the caller's callback first, while its row still
    /// exists, and then the signal that makes the gift window rebuild its rows.
    /// </summary>
    public void ClearAllianceGift(AllianceGift gift, Action<bool> done) =>
        Server.Ask(
            this,
            response => m_RequestManager.ClearAllianceGift(gift.ID, response),
            accepted: _ => OwnGifts.Remove(gift),
            refused: Server.Explain,
            answered: done + (_ => FireUpdateAllianceGiftEvent())
        );

    /// <summary>
    /// Leaves the local list untouched; the caller removes the spent gifts once done reports
    /// success.
    /// </summary>
    public void ClearSpentAllianceGifts(Action<bool> done) =>
        Server.Ask(this, m_RequestManager.ClearOpenAndExpiredGifts, refused: Server.Explain, answered: done);

    private AllianceGift TakeOpenedGift(AllianceGift closed, JsonNode reply)
    {
        var opened = new AllianceGift(reply);
        opened.UpdatePackIdAndPlayerName(closed);
        // The opened gift takes over the closed one's index. IndexOf gives -1 if the closed gift
        // has left the list meanwhile, and then the opened one is appended.
        if (OwnGifts.IndexOf(closed) is >= 0 and var place)
            OwnGifts[place] = opened;
        else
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
        // The level display follows the gift level signal and not the gifts signal, so it is
        // refreshed directly here.
        uiScripts.uiAllianceGifts.UpdateAllianceGiftPoints();
        uiScripts.uiAllianceGiftsNotify.OnUpdateEvent();
        UINotification.Instance.Show(
            Localization.Get("GiftOpenedTitle"),
            Localization.Fact("Rewards", rewards),
            "advisor_circle"
        );
    }
}
