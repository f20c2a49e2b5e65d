namespace tovo.UI;

/// <summary>The troops that a side lost in a round.</summary>
public sealed class MapBattleDamageText : MapBattleUIElement
{
    private static readonly Color damageColor = Color.Hex(0xFF7A5C);
    private static readonly Color healColor = Palette.BrightGood;

    private Label text = null!;

    protected override float Seconds => 1.8f;
    protected override float Rise => 46;

    /// <param name="plate">It rises from there; beside a plate that hangs below, since the army is above.</param>
    public void Show(int dmg, Vector3 worldPos, UIMapElementBattlePlate? plate)
    {
        text.Text = Utils.FormatNumber(dmg);
        text.Color = dmg < 0 ? damageColor : healColor;
        if (plate is not { Node.ActiveInHierarchy: true, ScreenRect: var box })
        {
            Show(worldPos);
            return;
        }
        var half = Node.Widget.Size / 2;
        var place = plate.HangsBelow
            ? new Vector2(box.Right + half.X, box.Center.Y)
            : new Vector2(box.Center.X, box.Top + half.Y);
        // A plate beside it may hang higher.
        if (plate.Foes is { ScreenRect: var other } && other.Overlaps(Rect.FromCorners(place - half, place + half)))
            place.X = place.X < other.Center.X ? other.X - half.X : other.Right + half.X;
        if (Screen.Rect.Overlaps(box))
            place = FightRoom.Clamp(place, Node.Widget.Size);
        // An upright window may have no room beside it.
        if (plate.HangsBelow && box.Overlaps(Rect.FromCorners(place - half, place + half)))
            place.Y = box.Top + half.Y;
        Show(worldPos, place - MapController.Instance.MapCamera.WorldToScreen(worldPos).AsVector2());
    }

    protected override Node Build() =>
        text = Ui.Label("", TextStyles.Strong).FontSize(60).Outline(6, Palette.Ink).Margin(10, 0);
}
