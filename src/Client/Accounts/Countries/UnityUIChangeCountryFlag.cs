/*
 * Lets the player pick a country flag for the profile. Showing the screen runs SetFlags, which
 * loads the choices and previews the player's present flag without arming the button. A tap goes
 * through OnFlagClick, which sets the pending code and index together and refreshes the preview
 * and the list. ChangeFlag then hands the pending code to the game manager and closes.
 */
namespace tovo.Accounts;

/// <summary>The profile's choice of flags: a tap marks one, and the button takes it.</summary>
[NamedScreen(Constants.CHANGE_FLAG)]
public sealed class UnityUIChangeCountryFlag : SimpleTweenScreen
{
    private List<CountryFlags.Choice> _choices = [];
    private RecyclingList flagParent = null!;
    private Image _preview = null!;
    private Label _previewName = null!;
    private Button _apply = null!;
    private int selectedId = -1;
    private string countryCode = "";

    public void SetFlags()
    {
        _choices = CountryFlags.Choices();
        // The empty code previews the present flag but leaves the button disabled until a tile is
        // tapped. A country missing from the choices gives index -1, which marks no tile and
        // blanks the preview.
        OnFlagClick("", _choices.FindIndex(choice => choice.Code == Game.Instance.User.CountryCode));
    }

    public void OnFlagClick(string code, int clickIndex)
    {
        (countryCode, selectedId) = (code, clickIndex);
        var choice = _choices.ElementAtOrDefault(selectedId);
        _preview.ShowFlag(choice?.Code);
        _previewName.Text = choice?.Name ?? "";
        _apply.Interactable = code != "";
        // Nothing else here tells the list that the selection has moved.
        flagParent.Count = _choices.Count;
    }

    public void ChangeFlag()
    {
        if (countryCode == "")
        {
            Log.Error("Country code not set.");
            return;
        }
        GameManager.Instance.SetCountryCode(countryCode, isAlliance: false);
        Close();
    }

    protected override Node Build() =>
        Theme.Screen(
            "ChangeFlagTitle",
            Close,
            Theme.Banner("banner_flags", Theme.Strong("ChangeFlagHint")),
            Theme
                .Well(
                    Theme.List(
                        out flagParent,
                        FlagTile.Height,
                        () => Node.With<UnityUICountryFlagSelection>(),
                        Fill,
                        columns: 3
                    )
                )
                .Grow(),
            Theme.Footer(
                _preview = Ui.Image().Size(128, 96),
                _previewName = Theme.Strong().Plain().Grow(),
                _apply = Theme.Button("ChangeFlagApply", ChangeFlag)
            )
        );

    protected override void OnShow() => SetFlags();

    private void Fill(UnityUICountryFlagSelection tile, int index)
    {
        tile.Set(_choices[index]);
        tile.SetSelected(index == selectedId);
        // Tiles are reused for other indices, so the handler is replaced on each fill, not added.
        tile.Tapped = () => OnFlagClick(tile.countryCode, index);
    }
}
