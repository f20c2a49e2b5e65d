/*
 * Ties one tab to one view of the store. A click on the toggle selects the view and rebuilds the
 * list, and the list calls back ShowSelection on the tabs to mark the chosen one.
 */
namespace tovo.Store;

/// <summary>Makes the toggle on its node choose a view of the product store.</summary>
public sealed partial class UIStoreTabButton(UIStore store, UIStoreProducts.ViewType viewToOpen) : Component
{
    private CounterBadge notificationContainer = null!;

    private Toggle Toggle => Node.Require<Toggle>();

    public void SetStoreView()
    {
        // Comes first, because both calls below read the selected view.
        store.products.SetView(viewToOpen);
        store.SetSubscriptionDetail();
        store.products.UpdateView();
    }

    public void ShowSelection(UIStoreProducts.ViewType view) => Toggle.SetSilently(view == viewToOpen);

    protected override void OnAttached()
    {
        notificationContainer = Theme.Badge().In(Node);
        Toggle.Clicked.Add(SetStoreView);
    }

    protected override void OnEnabled() => notificationContainer.SetActive(false);

    protected override void OnDisabled()
    {
        // The list also falls back to Shop when it is disabled, so tab and list agree at the next
        // opening.
        ShowSelection(UIStoreProducts.ViewType.Shop);
        notificationContainer.SetActive(false);
    }
}
