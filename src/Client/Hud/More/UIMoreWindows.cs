namespace tovo.UI;

/// <summary>The frame around the more menu's pages, of which one shows at a time and sets the title.</summary>
public sealed class UIMoreWindows : View
{
    public Label windowTitle { get; } = Theme.Title();
    public MoreWindows windows => field ??= new(Listing);

    /// <summary>Its children are the pages.</summary>
    public Node Listing { get; } = Ui.Stack().Grow();

    public static void SetTitle(string term) => GameManager.Instance.uiScripts.uiMoreWindows.windowTitle.Term = term;

    protected override Node Build() => Theme.Window(windowTitle, Listing);
}
