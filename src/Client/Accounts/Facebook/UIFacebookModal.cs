namespace tovo.Accounts;

/// <summary>The Facebook link as a modal, which has the player accept the terms first.</summary>
public sealed class UIFacebookModal : FacebookLinkFlow
{
    private readonly TermsConsent _terms = Node.With<TermsConsent>();

    public override void IntroButtonOnClick()
    {
        if (_terms.Demand())
            base.IntroButtonOnClick();
    }

    public override void ShowModal(Node subModal)
    {
        base.ShowModal(subModal);
        if (!Node.Active)
            UIModal.Instance.Show(Node);
    }

    protected override Node BuildTerms() => _terms.Node;

    protected override void Close()
    {
        OnCloseModal();
        UIModal.Instance.Hide(Node);
    }
}
