namespace tovo.UI;

/// <summary>Children stacked downwards by name, without gaps.</summary>
public sealed class UICustomGridList : Column
{
    public UICustomGridList() => SortsByName = true;
}
