namespace tovo.UI;

/// <summary>What an item list was showing, kept to show it again.</summary>
public sealed class WindowData
{
    public List<Item> DisplayItems { get; set; } = [];
    public Item? CurrentItem { get; set; }
    public string CurrentTag { get; set; } = "";
}
