using static tovo.Map.MapBattleCacheResource;
using static tovo.Map.MapBattleCacheResource.BattleParticipant;

namespace tovo.UI;

/// <summary>The plate of something that fights: its name, its commander and the troops it has left.</summary>
public abstract class UIMapElementBattlePlate : UIMapElementPlateWithSlider
{
    /// <summary>In pixels, between a plate and what it belongs to, or its neighbour.</summary>
    private const float Gap = 6;

    /// <summary>The sideways part of a way that still leads straight up: half a battle slot's angle.</summary>
    private const float Upright = 0.38f;

    private Label nameText = null!;
    private Node _content = null!;

    /// <summary>Kept once found, until the plate is shown anew.</summary>
    public BattleParticipant? LinkedBattlePart { get; private set; }

    /// <summary>Of the troops with which its owner began the fight.</summary>
    public float ShareLeft =>
        LinkedBattlePart switch
        {
            null => 1,
            { InitialTroopsCount: 0 } => 0,
            var part => (float)part.TroopsRemaining / part.InitialTroopsCount,
        };

    /// <summary>Under its owner's feet, because the foe stands straight above, or his walls rise there.</summary>
    public bool HangsBelow { get; private set; }

    /// <summary>What it can be seen to cover.</summary>
    public Rect ScreenRect => _content.Widget.ScreenRect;

    /// <summary>The other side's, while that shows.</summary>
    public UIMapElementBattlePlate? Foes =>
        Circle.GetTargetForBattle()?.Fighter?.BattlePlate is { Node.ActiveInHierarchy: true } shown ? shown : null;

    protected UIMapElementAvatar avatar { get; private set; } = null!;

    /// <summary>With markup; null while its owner has no record.</summary>
    protected abstract string? OwnerName { get; }

    /// <summary>That of the plate which shows in times of peace.</summary>
    protected abstract Color NameColor { get; }
    protected abstract MapObjectCollisionHelper Circle { get; }

    public override void Show(bool show)
    {
        base.Show(show);
        LinkedBattlePart = null;
        if (!show)
            return;
        if (OwnerName is { } name)
            (nameText.Text, nameText.Color) = (name, NameColor);
        // Its owner's next frame comes after the picture of this one.
        DoUpdate();
    }

    public virtual void DoUpdate()
    {
        if (LinkedBattlePart == null && (LinkedBattlePart = FindBattlePart()) != null)
            Setup(LinkedBattlePart);
        SetPowerBarValue(ShareLeft);
        if (Circle.Fighter is { } owner)
            KeepClear(owner, Circle.GetTargetForBattle()?.Fighter);
    }

    protected static BattleParticipant? Find(ParticipantType type, ulong id) =>
        MapBattleManager.Instance.GetBattleWithParticipant(type, id)?.GetParticipant(type, id);

    /// <summary>Its owner's side of a running battle.</summary>
    protected abstract BattleParticipant? FindBattlePart();

    protected virtual void Setup(BattleParticipant part) => avatar.SetupAsArmy(part.CommanderId);

    protected override Node Build() =>
        _content = Ui.Row(
            -4,
            avatar = Node.With<UIMapElementAvatar>(),
            Ui.Column(2, Strip(nameText = NameLabel()), PowerBar()).AlignChildren(Align.Center)
        );

    /// <summary>Moves what shows, and not its node, over the owner's heads or under its feet, where it hides nobody.</summary>
    private void KeepClear(IFighter owner, IFighter? foe)
    {
        var camera = MapController.Instance.MapCamera;
        var size = _content.Widget.Size;
        var way = foe == null ? Vector2.Zero : (OnScreen(foe.Ground) - OnScreen(owner.Ground)) / camera.WidgetScale;
        HangsBelow = way.Y > 0 && (foe is { IsOnFoot: false } || Math.Abs(way.X) < Upright * way.Length());
        var (reach, side) = HangsBelow ? (-owner.Below, -1) : (owner.Above, 1);
        var edge = OnScreen(owner.Ground + camera.Node.Up * reach) - OnScreen(Node.Position);
        var offset = edge / camera.WidgetScale + Vector2.UnitY * side * (size.Y / 2 + Gap);

        if (owner.IsOnFoot && Math.Abs(way.X) > Upright * way.Length())
            offset.X -=
                Math.Sign(way.X)
                * Math.Max(0, Overlap(OnScreen(Node.Position).Y + offset.Y * camera.WidgetScale, Math.Abs(way.X)));
        _content.Widget.Offset = Vector2.Round(offset);

        Vector2 OnScreen(Vector3 place) => camera.WorldToScreen(place).AsVector2();
    }

    /// <summary>
    /// The plates of two small groups side by side are wider than the groups are apart, so both give way. A castle's
    /// stays where it is.
    /// </summary>
    /// <param name="height">Of its middle on the screen.</param>
    private float Overlap(float height, float apart)
    {
        var (size, scale) = (_content.Widget.Size, MapController.Instance.MapCamera.WidgetScale);
        if (Circle.GetTargetForBattle()?.Fighter is not { IsOnFoot: false })
            return size.X / 2 + Gap - apart / 2;
        return Foes is { ScreenRect: var wall } && Math.Abs(height - wall.Center.Y) < size.Y * scale
            ? (size.X + wall.Width / scale) / 2 + Gap - apart
            : 0;
    }
}
