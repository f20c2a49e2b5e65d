/*
 * Sums up the incoming marches in one icon and opens the watchtower, or the battle royale's own
 * building window, on a click. UpdateView runs when the button is enabled and at each update of
 * the incoming marches.
 */
namespace tovo.Marches;

/// <summary>The older warning: one button, with the most threatening kind of march. The battle royale still uses it.</summary>
public sealed class UIIncomingMarchesButton : View
{
    private static readonly March.Type[] LesserKinds =
    [
        March.Type.Scout,
        March.Type.Reinforce,
        March.Type.RallyJoin,
        March.Type.Trade,
    ];

    private Image icon = null!;

    public void UpdateView()
    {
        var kinds = GameManager.Instance.PlayerIncomingMarches.Select(march => march.MarchType).ToList();
        // Attacks come first, then LesserKinds in its own order, since Intersect keeps the order
        // of its first list: Scout wins over Trade. With neither, the result is None, which has no
        // threat icon, so the old sprite stays.
        var worst = kinds.Where(MarchTypeRules.IsAttack).Concat(LesserKinds.Intersect(kinds)).FirstOrDefault();
        icon.SpriteName = MarchKind.Of(worst).ThreatIcon ?? icon.SpriteName;
        if (kinds.Count == 0)
            SetActive(false);
    }

    public void OnClick()
    {
        if (GameManager.gameType == GameType.BattleRoyale)
            UIWindow.Show(GameManager.Instance.uiWindows.buildingDetailsBattleRoyale);
        else
            BuildingScreens.OpenDetails(Game.Instance.GetWatchtowerTileId());
    }

    protected override Node Build() =>
        Theme.HudButton(
            Ui.Stack(icon = Theme.Icon("watchtower_attack_icon", 86)).Background("button_round_red").Size(120),
            "HudIncoming",
            OnClick,
            isBacked: true
        );

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateIncomingMarches.Subscribe(UpdateView));
        UpdateView();
    }
}
