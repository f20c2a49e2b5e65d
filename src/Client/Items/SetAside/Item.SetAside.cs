namespace tovo.Items;

// What nothing calls now.
public partial class Item
{
    /// <summary>Marks the speed-up list's pseudo entry for the free speed-up.</summary>
    public bool IsFreeSpeedup { get; set; }

    /// <summary>Marks the speed-up list's pseudo entry for watching a video.</summary>
    public bool IsVideoAd { get; set; }

    /// <summary>The timer that a pseudo entry applies to.</summary>
    public QueueTimer? Timer { get; set; }

    /// <summary>The server category, under the name the amount windows know it by.</summary>
    public string ItemName => ServerCategory;
}
