namespace tovo.UI;

/// <summary>The sender's name under a march.</summary>
public sealed class UIMarchIdlePlate : UIMapElementPlateComponent
{
    private Label label = null!;

    private March? LinkedMarch => field ??= Node.GetInParents<March>();

    public override void Show(bool show)
    {
        base.Show(show);
        if (!show || LinkedMarch?.CacheResource is not { } march)
            return;
        label.Text = march.GetDisplayName_RichText();
        label.Color = ColorOf(march);
    }

    internal static Color ColorOf(MarchCacheResource? march) =>
        UIMapElementPlatesCommonData.TitleColor(march?.UserId ?? 0, march?.AllianceId ?? 0);

    // It hangs from its place, so that it keeps close to the feet at any zoom.
    protected override Node Build() => Ui.Stack(Strip(label = NameLabel()).Anchor(Align.Top)).Size(0);
}
