/*
 * Builds the gift window: level banner, points bar, empty notice, sorted list and the footer's two
 * buttons. The fields assigned here are filled by the other half of the class.
 */
namespace tovo.Alliances;

public sealed partial class UIAllianceGifts
{
    /// <summary>
    /// The points label is the progress bar's own. The reward sound is tied to MayCollectAll, since
    /// without that right the press opens no gifts.
    /// </summary>
    protected override Node Build() =>
        Theme.Window(
            "AllianceGiftsTitle",
            Theme.Banner("alliance_feast", giftLevel = Theme.Strong(), 320),
            Ui.Row(
                    Theme.SmallGap,
                    Theme.Icon("alliance_gift", 72),
                    progressBar = Theme.ProgressBar(Tone.Gold).Grow().Do(bar => giftPoints = bar.Label)
                )
                .Hint("AllianceGiftPointsHint"),
            _noGifts = Theme.Empty("NoAllianceGifts", "alliance_gift"),
            scrollView = Theme.List().Do(list => list.Content.SortByName()),
            Theme.Footer(
                Theme.Buttons(
                    clearButton = Theme.Button("ClearAllianceGifts", ClearOpenedAndExpiredGifts, Tone.Plain),
                    collectAllButton = Theme
                        .LockableButton("OpenAllAllianceGifts", CollectAllGifts)
                        .Sound(ButtonSound.Type.Reward, when: () => MayCollectAll)
                )
            )
        );

    /// <summary>
    /// Makes a new node for each call, because ClearView destroys the list's children, this one
    /// included.
    /// </summary>
    private static Node giftInfoTemplate() => Theme.Advice(Theme.Body("AllianceGiftsInfo").FontSize(30));
}
