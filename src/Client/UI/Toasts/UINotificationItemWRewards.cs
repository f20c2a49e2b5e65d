/*
 * A toast that lists rewards under its title; Set clears the old grid first, so a second call
 * replaces the rewards.
 */
namespace tovo.UI;

public sealed partial class UINotificationItemWRewards : View
{
    private const int MostInOneColumn = 4;

    private Label title = null!;
    private Image icon = null!;
    private Node grid = null!;

    public void Set(string title, Dictionary<string, string> rewards, string iconName)
    {
        (this.title.Text, icon.SpriteName) = (title, iconName);
        grid.DestroyChildren();
        // Four rewards stand in one column, five in three.
        grid.AddChild(RewardGrid(rewards, columns: rewards.Count <= MostInOneColumn ? 1 : 3));
    }

    public void OnClick() => Node.Fade(0, 0.3f);
}
