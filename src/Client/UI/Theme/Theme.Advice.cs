namespace tovo.UI;

public static partial class Theme
{
    /// <summary>A text as the adviser says it: the body of a question or a notice.</summary>
    public static Node Advice(Label text) => Well(Ui.Row(28, Adviser(170), text.Balanced().Grow())).Named("Advice");

    public static Node Adviser(float size) => new Node("Adviser Portrait").Add(new AdviserPortrait(size)).Size(size);
}
