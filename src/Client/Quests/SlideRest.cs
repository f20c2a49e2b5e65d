namespace tovo.Quests;

/// <summary>
/// Lets a row's buttons wait for a moment when it slides to where a reward was collected, or a quick next tap would hit
/// one that leads away.
/// </summary>
public sealed class SlideRest(params Button[] buttons) : Component
{
    public const float Seconds = 0.8f;

    private int? _collectable;

    public void OnShown(BaseQuest quest)
    {
        var slidIn = !quest.IsCompleted && _collectable is { } collected && collected != quest.ID;
        _collectable = quest.IsCompleted ? quest.ID : null;
        if (!slidIn)
            return;
        CancelInvoke();
        SetInteractable(false);
        Invoke(Wake, Seconds);
    }

    protected override void OnDisabled()
    {
        _collectable = null;
        Wake();
    }

    private void Wake() => SetInteractable(true);

    private void SetInteractable(bool on) => Array.ForEach(buttons, button => button.Interactable = on);
}
