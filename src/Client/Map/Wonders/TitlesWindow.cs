namespace tovo.UI;

/// <summary>A list of the titles of the kingdom in which the tapped tile lies, but for the king's.</summary>
public abstract class TitlesWindow : View
{
    protected ScrollView scrollView { get; } = Theme.List();

    /// <summary>The tile that was tapped, as it was then.</summary>
    protected MarchTarget Target { get; private set; }

    protected abstract void FillRow(UIWonderTitleItem row, WonderTitleKind kind, WonderTitle title);

    protected virtual void OnTitles() =>
        scrollView.Content.FillRows(
            Game.WonderTitles.Where(entry => (WonderTitleKind)entry.Key != WonderTitleKind.King),
            (UIWonderTitleItem row, KeyValuePair<uint, WonderTitle> entry) =>
                FillRow(row, (WonderTitleKind)entry.Key, entry.Value)
        );

    protected override void OnEnabled()
    {
        Target = MarchTarget.Tapped ?? Target;
        WhileEnabled(GameManager.UpdateWonderTitles.Subscribe(OnTitles));
        WhileEnabled(GameManager.WonderChanged.Subscribe(() => Ask(loader: false)));
        WhileEnabled(GameManager.AllianceChanged.Subscribe(() => Ask(loader: false)));
        scrollView.ScrollToStart();
        Ask(loader: true);
    }

    private void Ask(bool loader) =>
        GameManager.Instance.GetWonderTitles(KingdomsHandler.GetRealKingdomId(Target.Position), loader);
}
