namespace tovo.Accounts;

/// <summary>The games-service link as a modal. Every identity that signs in arrives here.</summary>
public sealed class UIGooglePlayModal : GooglePlayLinkFlow
{
    public override void ShowModal(Node subModal)
    {
        base.ShowModal(subModal);
        if (!Node.Active)
            UIModal.Instance.Show(Node);
    }

    protected override void Close()
    {
        OnCloseModal();
        UIModal.Instance.Hide(Node);
    }
}
