namespace tovo.Alliances;

// What no button leads to, as there is nothing yet to give.
public sealed partial class UIManageAllianceMemberModal
{
    public void GiftUser() => Manager.ShowComingSoonNotification();
}
