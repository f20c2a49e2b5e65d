namespace tovo.Items;

// What the bag's page of one owned item says and offers.
public partial class Item
{
    /// <summary>By default a use, if the lists of owned items offer one too.</summary>
    public virtual ItemAction BagAction =>
        OpenWhereSpent != null ? ItemAction.Information
        : Filling.Owned is OwnedRow.Use or OwnedRow.Slot && Filling != Fillings.UsedOnTimers ? UseInBag
        : ItemAction.None;

    /// <summary>Leads to the screen where the item is spent, if the bag does.</summary>
    public virtual Action? OpenWhereSpent => null;

    /// <summary>For an item without a button: where to use it, if its description does not tell.</summary>
    public string? WhereUsed =>
        BagAction == ItemAction.None && Information.Text != GetDescription() ? Information.Text : null;

    protected ItemAction UseInBag => CanUseMultiple ? ItemAction.MultipleUse : ItemAction.SingleUse;

    protected static void OpenScreen<T>()
        where T : BaseScreen
    {
        var screens = GameManager.Instance.ScreenManager;
        if (!screens.Breadcrumbs.Contains(screens.GetScreen<T>()))
            screens.Show<T>(force: true);
    }
}
