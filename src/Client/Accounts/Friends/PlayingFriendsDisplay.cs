namespace tovo.Accounts;

/// <summary>The list of the friends who play.</summary>
/// <param name="grid">Holds the rows, and stretches them to its width.</param>
public sealed record PlayingFriendsDisplay(Node grid)
{
    public UIFBFriendListing AddRow() => Node.With<UIFBFriendListing>().In(grid);
}
