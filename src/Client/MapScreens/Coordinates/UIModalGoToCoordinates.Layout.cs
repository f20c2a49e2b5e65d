/*
 * Builds the dialog with its number fields, an error line and a button. Entry wires each field
 * alike: a change goes to CheckMaxCoordinate, and submitting goes to GoToCoordinates, just as the
 * button does.
 */
namespace tovo.MapScreens;

public sealed partial class UIModalGoToCoordinates
{
    private TextField xInput = null!;
    private TextField yInput = null!;
    private TextField kingdomInput = null!;
    /// <summary>
    /// Has a minimum height, so that its room is kept while there is no message.
    /// </summary>
    private Label errorOutput = null!;

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("CoordinatesGoTitle"),
            () => UIModal.Instance.Hide(Node),
            Theme.Banner("bookmarks_chart"),
            Ui.Row(
                    Theme.Gap,
                    Entry(Theme.Strong("Kingdom"), "Kingdom Number", out kingdomInput),
                    Entry(Theme.Strong(text: "X"), "X Coordinate", out xInput),
                    Entry(Theme.Strong(text: "Y"), "Y Coordinate", out yInput)
                )
                .AlignChildren(Align.Center),
            errorOutput = Theme.Strong().FontSize(30).Tint(Palette.Danger).Centered().MinHeight(44),
            Theme.Button("CoordinatesGo", GoToCoordinates)
        );

    private Node Entry(Label caption, string name, out TextField input)
    {
        // A lambda cannot capture an out parameter, so this local holds the same field for the
        // callbacks.
        var field = input = Theme.NumberField(260).Named(name);
        field.Changed.Add(_ => CheckMaxCoordinate(field));
        field.Submitted.Add(_ => GoToCoordinates());
        return Ui.Column(4, caption.OneLine().Centered(), field);
    }
}
