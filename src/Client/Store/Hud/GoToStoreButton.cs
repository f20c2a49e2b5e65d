namespace tovo.Store;

/// <summary>Makes its node a button that opens the store.</summary>
public sealed class GoToStoreButton : Component
{
    public void OnClick() => UIStorePanel.Open();

    protected override void OnAttached() => Ui.Button(Node, OnClick);
}
