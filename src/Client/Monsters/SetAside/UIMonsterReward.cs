namespace tovo.UI;

/// <summary>One thing that a win may bring, by its name.</summary>
public sealed class UIMonsterReward : View
{
    private Label label = null!;
    private Image icon = null!;

    public void Set(Item item) => Set(item.GetTitle(), item.GetIconSpriteName());

    public void Set(string text, string spriteName) => (label.Text, icon.SpriteName) = (text, spriteName);

    protected override Node Build() => Ui.Row(Theme.Gap, icon = Theme.Icon(size: 76), label = Theme.Strong().Grow());
}
