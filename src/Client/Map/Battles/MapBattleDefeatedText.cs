namespace tovo.UI;

/// <summary>The mark on the loser's place.</summary>
public sealed class MapBattleDefeatedText : MapBattleUIElement
{
    private const float Lean = 150;

    protected override float Seconds => 2.6f;
    protected override float Rise => 30;

    /// <summary>An army fights at the very wall, so its mark leans away from the castle, which it would cover.</summary>
    public void Show(FightEnd end)
    {
        var map = MapController.Instance;
        var (attacker, defender) = (OnScreen(end.Scene.Attacker), OnScreen(end.Scene.Defender));
        var away = attacker - defender;
        if (end.AttackerHasWon || away == Vector2.Zero)
            Show(map.MapParent.LocalToWorld(end.Scene.Defender));
        else
            Show(map.MapParent.LocalToWorld(end.Scene.Attacker), shift: Vector2.Normalize(away) * Lean);

        Vector2 OnScreen(Vector3 place) => map.MapCamera.WorldToScreen(map.MapParent.LocalToWorld(place)).AsVector2();
    }

    protected override Node Build() =>
        Ui.Column(-16, Theme.Icon("battle_defeat", 150), Theme.Outlined("MapBattleDefeated").FontSize(44).Centered())
            .AlignChildren(Align.Center)
            // The arrow that leads home may lie there in an upright window.
            .SortAt(SortingOrder.Hud + 1);
}
