namespace tovo.UI;

/// <summary>Children stacked downwards by name, each by its own height.</summary>
public sealed class UICustomGridList : Column
{
    public UICustomGridList() => SortsByName = true;
}
