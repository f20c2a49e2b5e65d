/*
 * Shows one of two rows, the hired knight with his bonus and time or an invitation, beside a
 * button that opens the selection. KnightView drives it: ShowKnight swaps the rows when a hire
 * begins or ends, and ShowTimeLeft renews the time each second.
 */
namespace tovo.Construction;

/// <summary>A strip that shows the hired knight, or invites the player to hire one.</summary>
public sealed class UIKnightSelectorTroopsMenu : KnightView
{
    private const float PortraitSize = 150;

    private Node hiredKnight = null!;
    private Node noHiredKnight = null!;
    private Label knightName = null!;
    private Label knightBonus = null!;
    private Label knightTime = null!;
    private Image knightAvatar = null!;

    /// <summary>
    /// Both rows are built once and only switched later. The invitation uses the portrait of knight
    /// 1, whichever knights are on offer.
    /// </summary>
    protected override Node Build() =>
        Theme.CardRow(
            hiredKnight = Ui.Row(
                    Theme.Gap,
                    Theme.Portrait(out knightAvatar, size: PortraitSize),
                    Ui.Column(
                            knightName = Theme.Heading().OneLine(),
                            knightBonus = Theme.Strong().Tint(Palette.Good).OneLine(),
                            knightTime = Theme.Caption()
                        )
                        .Grow()
                )
                .Grow(),
            noHiredKnight = Ui.Row(
                    Theme.Gap,
                    Theme.Portrait(out _, Knight.GetPortraitSprite(1), PortraitSize),
                    Ui.Column(Theme.Heading("KnightsTitle"), Theme.Caption("KnightsInvitation")).Grow()
                )
                .Grow(),
            Theme.Button("KnightsView", OpenSelection, Tone.Blue).Small()
        );

    protected override void ShowKnight(Knight? hired)
    {
        // The two conditions are opposites, so exactly one row is visible.
        hiredKnight.SetActive(hired != null);
        noHiredKnight.SetActive(hired == null);
        // Without a knight the old texts stay in the hidden row; they are overwritten before a
        // next one is seen, within this same call.
        if (hired != null)
            (knightName.Text, knightBonus.Text, knightAvatar.SpriteName) = (hired.Name, hired.BonusText, hired.Avatar);
    }

    /// <summary>
    /// Runs only while a knight is hired, so the label needs no text for the other case.
    /// </summary>
    protected override void ShowTimeLeft(Knight hired, string time) =>
        knightTime.Text = Localization.Fact("Duration", time);

    private static void OpenSelection() => UIModal.Instance.Show(GameManager.Instance.uiModals.knightsSelection);
}
