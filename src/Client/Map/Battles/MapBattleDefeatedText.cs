namespace tovo.UI;

/// <summary>The mark on the loser's place.</summary>
public sealed class MapBattleDefeatedText : MapBattleUIElement
{
    private const float Lean = 150;

    protected override float Seconds => 2.6f;
    protected override float Rise => 30;

    /// <param name="awayFrom">The winner's place. An army fights at the very wall, so its mark would cover the castle.</param>
    public void Show(Vector3 worldPos, Vector3? awayFrom)
    {
        var camera = MapController.Instance.MapCamera;
        var away = (camera.WorldToScreen(worldPos) - camera.WorldToScreen(awayFrom ?? worldPos)).AsVector2();
        Show(worldPos, shift: away == Vector2.Zero ? away : Vector2.Normalize(away) * Lean);
    }

    protected override Node Build() =>
        Ui.Column(-16, Theme.Icon("battle_defeat", 150), Theme.Outlined("MapBattleDefeated").FontSize(44).Centered())
            .AlignChildren(Align.Center);
}
