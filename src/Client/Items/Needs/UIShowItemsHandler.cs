namespace tovo.Items;

/// <summary>One kind of need: which items meet it, and what the window says about it.</summary>
public abstract class UIShowItemsHandler(Label titleLabel)
{
    public WindowData WindowData { get; } = new();

    protected static ItemsHandler Items => Game.Instance.Items;
    protected Label titleLabel { get; } = titleLabel;

    /// <summary>Fills <see cref="WindowData"/>'s list.</summary>
    public abstract void GetItems();

    /// <summary>Stores the need, and returns the window's title.</summary>
    public virtual string InitAndGetTitle(uint itemsNeeded, Item? item, string itemType)
    {
        (WindowData.CurrentItem, WindowData.CurrentTag) = (item, itemType);
        return item?.GetTitle() ?? "";
    }

    public abstract void UpdateItemsStatus();

    public virtual void ExecuteOnUpdateProgressBar() { }
}
