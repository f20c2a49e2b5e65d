namespace tovo.UI;

/// <summary>Tables of figures under headers, one below the other: a building's levels, or a list of bonuses.</summary>
public sealed class InformationView
{
    private const float EvenRowAlpha = 0.6f;

    private static readonly Color CurrentLevel = Color.Hex(0x8FCB62, 0.7f);

    /// <summary>The table itself, for its owner to put into a scroll view.</summary>
    public Node parent { get; } = Ui.Column().Named("Information");

    public void EmptyList() => parent.DestroyChildren();

    public void SwitchActive(bool active) => parent.SetActive(active);

    public void SetupTableView(string singleHeader) => AddHeader().Init(singleHeader);

    public void SetupTableView(string[] headers) => AddHeader().Init(headers);

    public UIDetailRow AddRow(int rowNumber, string name, string value)
    {
        var row = AddShadedRow(rowNumber);
        row.ShowNamed(name, value);
        return row;
    }

    /// <summary>A level's row; that of <paramref name="buildingLevel"/> is green.</summary>
    public UIDetailRow AddRow(int buildingLevel, int rowNumber, string[] rightValues)
    {
        var row = AddShadedRow(rowNumber);
        row.ShowNumbered(rowNumber, rightValues);
        if (rowNumber == buildingLevel)
            row.background.Color = CurrentLevel;
        row.separator.SetActive(rowNumber != Game.constructionMaxLevel);
        return row;
    }

    private UIDetailsHeader AddHeader() =>
        Node.With<UIDetailsHeader>().Margin(top: parent.ChildCount > 0 ? Theme.Gap : 0).In(parent);

    private UIDetailRow AddShadedRow(int rowNumber)
    {
        var row = Node.With<UIDetailRow>().In(parent);
        row.background.Color = Color.Hex(0xDCC494, rowNumber % 2 == 0 ? EvenRowAlpha : 0);
        return row;
    }
}
