/*
 * Builds the widgets of a timer when it is attached: an icon, then a column with the name over the
 * progress bar, then a stack of buttons. The same plan serves a narrow row in a queue and a larger
 * display on a screen, and isDisplayOnly picks the sizes. The fields stay null until OnAttached
 * has run, so DisplayTimer and UpdateTimer need an attached component.
 */
namespace tovo.UI;

public sealed partial class UIQueueTimer
{
    private Label timerNameLabel = null!;
    private Label progressBarLabel = null!;
    private Image foregroundBar = null!;
    private Image iconSprite = null!;
    private Node loader = null!;
    private Node videoAd = null!;
    private Node _buttons = null!;
    private Button requestHelpButton = null!;
    private Button marchRecallButton = null!;
    private Button detailsButton = null!;

    public Button freeVideoAdButton { get; private set; } = null!;
    public Button freeSpeedUpButton { get; private set; } = null!;
    public Button speedUpButton { get; private set; } = null!;

    protected override void OnAttached()
    {
        // The bar comes with its own fill and label, which UpdateTimer later drives. Only a row in
        // a queue gets the fixed height of 44.
        var bar = Theme.ProgressBar(Tone.Blue);
        if (!isDisplayOnly)
            bar.Height(44);
        (foregroundBar, progressBarLabel) = (bar.Fill, bar.Label);
        var row = Ui.Row(
                10,
                iconSprite = Theme.Icon(size: isDisplayOnly ? 88 : 64),
                Ui.Column(
                        isDisplayOnly ? 4 : 0,
                        timerNameLabel = Theme.Strong().FontSize(isDisplayOnly ? 32 : 28).Tint(Palette.Cream).OneLine(),
                        bar.With(videoAd = Theme.Icon("video_ad_icon", 44).Anchor(Align.Right, -2).Hidden())
                    )
                    .Grow(),
                _buttons = Buttons()
            )
            .Background("hud_panel");
        this.With(isDisplayOnly ? row.Pad(22, 14, 22, 18) : row.Pad(14, 0, 8, 4).Margin(bottom: 8));
    }

    /// <summary>
    /// The buttons lie on top of each other, so no more than one may be active. SpeedUp is the one
    /// visible until the first ShowState chooses. The spinner is a child of the free button and
    /// shows only along with it.
    /// </summary>
    private Node Buttons() =>
        Ui.Stack(
                speedUpButton = Action("SpeedUp", OpenSpeedUps, Tone.Blue).Deciding(),
                freeSpeedUpButton = Action("Free", UseFreeSpeedUp, Tone.Green)
                    .With(loader = Theme.Spinner(56).Anchor(Align.Center).Hidden())
                    .Hidden(),
                requestHelpButton = Action("Help", RequestHelp, Tone.Gold).Hidden(),
                freeVideoAdButton = Action("QueueWatchVideo", OpenSpeedUps, Tone.Green).Deciding().Hidden(),
                marchRecallButton = Action("Recall", OnGatheringRecallPressed, Tone.Red).Deciding().Hidden(),
                detailsButton = Action("Details", OpenRallyDetails, Tone.Blue).Deciding().Hidden()
            )
            .Margin(top: 6);

    private Button Action(string term, Action onClick, Tone tone)
    {
        var button = Theme.Button(out var caption, term, onClick, tone).Small();
        // A display keeps the themed small size; a row's button has its minimums cleared so that
        // they cannot hold it above 156 by 74.
        if (isDisplayOnly)
            return button;
        caption.FontSize(28);
        return button.Pad(10, 4, 10, 14).MinWidth(0).MinHeight(0).Size(156, 74);
    }
}
