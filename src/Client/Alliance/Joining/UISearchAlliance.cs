/*
 * Sends searches for the tab it was given, which receives the answers itself. Typing decides
 * through SetUpUI whether searching and cancelling are possible, and both lead to Request.
 */
namespace tovo.Alliances;

/// <summary>The search bar over the list of alliances.</summary>
public sealed class UISearchAlliance(UIJoinAllianceTab joinView) : View
{
    private const int ShortestKey = 3;

    private TextField inputBox = null!;
    private Button searchButton = null!;
    private Button cancelButton = null!;

    public void SetUpUI()
    {
        // Two characters leave the search off and the cancel button hidden; the third turns on
        // both.
        searchButton.Interactable = inputBox.Text.Length >= ShortestKey;
        cancelButton.SetActive(searchButton.Interactable);
    }

    public void OnSearchTextChanged() => SetUpUI();

    public void OnSearchButtonClicked()
    {
        // Submitting from the field comes here without the button, so its state is tested again.
        if (searchButton.Interactable)
            Request(inputBox.Text);
    }

    public void OnCancelButtonClicked()
    {
        Empty();
        Request(null);
    }

    protected override Node Build()
    {
        inputBox = Theme.Field("AllianceSearchPlaceholder", limit: 25).Grow();
        inputBox.Changed.Add(_ => OnSearchTextChanged());
        inputBox.Submitted.Add(_ => OnSearchButtonClicked());
        return Ui.Row(
            Theme.SmallGap,
            inputBox,
            cancelButton = Theme.IconButton("icon_close", OnCancelButtonClicked, Tone.Plain, 84).Named("Cancel Search"),
            searchButton = Theme.IconButton("icon_search", OnSearchButtonClicked, size: 84)
        );
    }

    protected override void OnEnabled() => Empty();

    private void Empty()
    {
        // The text is set silently, so SetUpUI is called by hand to bring the buttons in line.
        inputBox.SetSilently("");
        SetUpUI();
    }

    private void Request(string? key)
    {
        // Clearing before asking keeps an immediate answer from being wiped.
        joinView.ClearList();
        GameManager.Instance.GetJoinAlliances(key);
    }
}
