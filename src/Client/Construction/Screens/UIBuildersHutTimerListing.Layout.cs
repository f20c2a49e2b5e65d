/*
 * Lays out one row of builder work: a framed picture beside a column with the title, a caption,
 * the progress bar and two speed-up buttons. The nodes kept in fields here are the ones Set and
 * UpdateProgress fill later.
 */
namespace tovo.Construction;

public sealed partial class UIBuildersHutTimerListing
{
    protected override Node Build() =>
        Theme.CardRow(
            BuildingPicture.Framed(out _image, 180),
            Ui.Column(
                    4,
                    _title = Theme.Strong().OneLine(),
                    Theme.Caption("BuildersHutBuildingWorkInProgressDescription"),
                    Ui.Row(
                        Theme.SmallGap,
                        _progress = Theme.ProgressBar(Tone.Blue).Grow(),
                        _speedUpButton = Theme.Button("SpeedUp", SpeedUpAction, Tone.Blue).Small().Hidden(),
                        _freeSpeedUpButton = Theme.Button("Free", FreeSpeedUpAction).Small()
                    )
                )
                .Grow()
        );
}
