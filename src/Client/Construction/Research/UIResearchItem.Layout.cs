/*
 * Builds a research's card, a button around a column of icon, name and progress bar. The lock and
 * the plus share one corner, which works because UpdateItem shows the plus only on a card that is
 * open and the lock only on one that is not.
 */
namespace tovo.UI;

public sealed partial class UIResearchItem
{
    /// <summary>
    /// UIResearchCategory spaces its rows and starts its lines by this height.
    /// </summary>
    public const float Height = 296;
    private const float Width = 238;

    private static readonly Color LockedTint = Color.Hex(0xB9B6B4);

    protected override Node Build()
    {
        _button = Ui.Button(Node.Size(Width, Height), OpenResearchWindow);
        return _card = Ui.Column(
                2,
                icon = Theme.Icon(ResearchTypes.stringId[(int)researchType], 132).Align(Align.Center),
                Theme
                    .Strong()
                    .Worded(() => ResearchTypes.names[(int)researchType])
                    .FontSize(28)
                    .Centered()
                    .Height(76)
                    .Named("Name"),
                levelProgressBar = Theme.ProgressBar()
            )
            .Pad(12, 14, 12, 20)
            .With(
                lockSprite = Theme.Icon("icon_lock", 68).Anchor(Align.TopRight, -8, -8),
                availableIndicator = Theme.Plus(60).Anchor(Align.TopRight, -8, -8).Named("Research Available")
            );
    }
}
