using ChestKind = tovo.Construction.TavernState.ChestKind;

namespace tovo.Construction;

/// <summary>One of the tavern's chests, with its free openings, its keys and its opening animation.</summary>
public sealed partial class TavernChestView(ChestKind kind, Action clicked, Action opened) : View
{
    private Animator _animator = null!;
    private Label _status = null!;
    private Label _keys = null!;
    private Button _openButton = null!;
    private Button _openButtonKey = null!;

    /// <summary>The chest itself. It opens one chest, as the other two do.</summary>
    private Button _openMultipleButton = null!;

    public int Keys
    {
        set => _keys.Text = Utils.FormatNumber(value);
    }

    public void Shut() => _animator.Play("idle");

    public void Open() => _animator.SetTrigger("open");

    /// <param name="chest">Null, like one with no free openings, if the server has not sent it.</param>
    public void CheckChestTimer(TavernChestState? chest, bool canOpen)
    {
        var isFree = chest is { IsAvailableFree: true };
        _openButton.SetActive(isFree);
        _openButtonKey.SetActive(!isFree);
        _openButton.Interactable = _openButtonKey.Interactable = _openMultipleButton.Enabled = canOpen;
        _status.Text = StatusOf(chest);
    }

    private static string StatusOf(TavernChestState? chest)
    {
        if (chest is { IsAvailableFree: true })
            return $"{Localization.Get("TavernFreeChestsAmount")} \n {chest.DailyCount - chest.OpenedCount} / {chest.DailyCount}";
        return chest != null && Utils.GetTimeLeft(chest.AvailableDate) is > 0 and var seconds
            ? Localization.Get("TavernFreeChestsTimer", ("TIME", Utils.FormatTime(seconds)))
            : Localization.Get("TavernMaxFreeChests");
    }
}
