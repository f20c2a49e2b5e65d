namespace tovo.UI;

/// <summary>The pages that the more menu opens inside <see cref="UIMoreWindows"/>.</summary>
// TODO(accounts): make the five pages, hidden, under UIMoreWindows.Listing
public sealed class MoreWindows
{
    public Node? connectivity { get; set; }
    public Node? about { get; set; }
    public Node? options { get; set; }
    public Node? blockedUsers { get; set; }
    public Node? myAccount { get; set; }
}
