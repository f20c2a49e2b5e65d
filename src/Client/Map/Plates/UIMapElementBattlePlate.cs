using static tovo.Map.MapBattleCacheResource;
using static tovo.Map.MapBattleCacheResource.BattleParticipant;

namespace tovo.UI;

/// <summary>The plate of something that fights: its name, its commander and the troops it has left.</summary>
public abstract class UIMapElementBattlePlate : UIMapElementPlateWithSlider
{
    private UIMapElementAvatar avatar = null!;
    private Label nameText = null!;

    /// <summary>Kept once found, until the plate is shown anew.</summary>
    public BattleParticipant? LinkedBattlePart { get; private set; }

    /// <summary>With markup; null while its owner has no record.</summary>
    protected abstract string? OwnerName { get; }

    public override void Show(bool show)
    {
        base.Show(show);
        LinkedBattlePart = null;
        if (show && OwnerName is { } name)
            nameText.Text = name;
    }

    public virtual void DoUpdate()
    {
        if (LinkedBattlePart == null && (LinkedBattlePart = FindBattlePart()) != null)
            Setup(LinkedBattlePart);
        if (LinkedBattlePart is { } part)
            SetPowerBarValue(part.InitialTroopsCount == 0 ? 0 : (float)part.TroopsRemaining / part.InitialTroopsCount);
    }

    protected static BattleParticipant? Find(ParticipantType type, ulong id) =>
        MapBattleManager.Instance.GetBattleWithParticipant(type, id)?.GetParticipant(type, id);

    /// <summary>Its owner's side of a running battle.</summary>
    protected abstract BattleParticipant? FindBattlePart();

    protected virtual void Setup(BattleParticipant part) => avatar.SetupAsArmy(part.CommanderId);

    protected override Node Build() =>
        Ui.Row(
            -4,
            avatar = Node.With<UIMapElementAvatar>(),
            Ui.Column(2, Strip(nameText = NameLabel()), PowerBar()).AlignChildren(Align.Center)
        );
}
