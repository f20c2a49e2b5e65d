namespace tovo.Construction;

/// <summary>The hired knight's portrait, on the building where knights lodge.</summary>
public sealed class UIKnightBuilding : KnightView
{
    private Node knightIndicator = null!;
    private Image knightAvatar = null!;

    protected override Node Build() => knightIndicator = Theme.Portrait(out knightAvatar, size: 64).Hidden();

    protected override void ShowKnight(Knight? hired)
    {
        knightIndicator.SetActive(hired != null);
        knightAvatar.SpriteName = hired?.Avatar;
    }
}
