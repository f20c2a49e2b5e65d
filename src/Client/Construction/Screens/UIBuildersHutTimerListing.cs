/*
 * Shows a running building timer as a row and removes the row once the work ends. Set stores the
 * timer and the callback, and the routine started in OnStarted then redraws bar and buttons once a
 * second. When no time is left, the routine plays the closing animation, destroys the node and
 * runs the callback. Set has to come before that routine, which reads the timer at once.
 */
namespace tovo.Construction;

/// <summary>One builder's work in the builders hut.</summary>
public sealed partial class UIBuildersHutTimerListing : View
{
    private Image _image = null!;
    private Label _title = null!;
    private ProgressBar _progress = null!;
    private Button _speedUpButton = null!;
    private Button _freeSpeedUpButton = null!;
    private UpgradeBuildingTimer _currentTimer = null!;
    private Action _removed = null!;

    /// <param name="removed">Runs when the row has shown the end of its work and gone.</param>
    public void Set(UpgradeBuildingTimer timer, Action removed)
    {
        (_currentTimer, _removed) = (timer, removed);
        _image.SpriteName = BuildingPicture.Of(timer.TypeId, timer.Level);
        _title.Text = timer.Description;
        // Opacity drops to 0 first, so the row stays unseen through the 0.2 s delay and is fully
        // there after 0.4 s.
        Node.Opacity(0).Fade(1, 0.2f).SetDelay(0.2f).SetEase(Ease.InCubic);
    }

    protected override void OnStarted() => StartRoutine(Run());

    private IEnumerator Run()
    {
        // A timer already at zero skips the loop and goes straight to the ending.
        while (_currentTimer.TimeLeft > 0)
        {
            UpdateProgress();
            yield return Wait.Seconds(1);
        }
        _speedUpButton.Interactable = _freeSpeedUpButton.Interactable = false;
        yield return Wait.Seconds(Rng.Range(0.2f, 0.7f));
        yield return Node.PunchScale(new Vector3(0.1f), 0.2f);
        (_progress.Value, _progress.Text) = (1, Localization.Get("BuildingCompleted"));
        // The one-second delay keeps the completed text readable before the row fades.
        yield return Node.Fade(0, 0.2f).SetDelay(1).SetEase(Ease.OutCubic);
        Node.Destroy();
        _removed();
    }

    private void UpdateProgress()
    {
        // One flag drives both buttons, so just one of them shows at a time.
        var isFree = _currentTimer.CanFinishFree;
        _freeSpeedUpButton.SetActive(isFree);
        _speedUpButton.SetActive(!isFree);
        (_progress.Value, _progress.Text) = (_currentTimer.Progress, _currentTimer.TimeLeftText);
    }

    private void SpeedUpAction() => BuildingScreens.OpenSpeedUps(_currentTimer);

    private void FreeSpeedUpAction()
    {
        GameManager.Instance.UseFreeSpeedUp(_currentTimer);
        GameManager.Instance.ScreenManager.HideAll();
    }
}
