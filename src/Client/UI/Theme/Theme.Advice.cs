namespace tovo.UI;

public static partial class Theme
{
    /// <summary>A text as the adviser says it: the body of a question or a notice.</summary>
    public static Node Advice(Label text) =>
        Well(Ui.Row(28, Icon("0_advisor_circle", 170), text.Balanced().Grow())).Named("Advice");
}
