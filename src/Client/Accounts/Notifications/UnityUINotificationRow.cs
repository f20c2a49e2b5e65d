/*
 * Shows one notification kind as a row with a two-way switch. The owner calls SetTitleAndDesc and
 * SetSwitchState, and a press then runs ChangeState, which flips the switch and has the item store
 * and send the value.
 */
namespace tovo.Accounts;

public sealed class UnityUINotificationRow : View
{
    private Image _icon = null!;
    private Label rowTitle = null!;
    private Label rowDesc = null!;
    private Node on = null!;
    private Node off = null!;

    public PushSettingsItem? PushSettingItem { get; private set; }

    public void SetTitleAndDesc(string title, string desc, PushSettingsItem item) =>
        (rowTitle.Text, rowDesc.Text, PushSettingItem, _icon.SpriteName) = (title, desc, item, item.Icon);

    /// <summary>
    /// Three values share two faces: TextOnly, 1, looks the same as On, 2.
    /// </summary>
    public void SetSwitchState(int state) => SettingWidgets.CheckState(state != PushSettingsItem.Off, on, off);

    public void ChangeState()
    {
        // The visible face is the state that gets flipped, so an item at TextOnly goes to Off on
        // the first press and to On on the next.
        var value = on.Active ? PushSettingsItem.Off : PushSettingsItem.On;
        SetSwitchState(value);
        if (PushSettingItem == null)
            Log.Error("PushSettingItem not assigned to push notification ui row item");
        else
            PushSettingItem.UpdateValue(value);
    }

    protected override Node Build() =>
        Theme.CardRow(
            _icon = Theme.Icon(size: 96),
            Ui.Column(4, rowTitle = Theme.Strong(), rowDesc = Theme.Caption()).Grow(),
            SettingWidgets.Switch("Switch", out on, out off, ChangeState)
        );
}
