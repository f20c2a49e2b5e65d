/*
 * Build makes a card for each rule and keeps its empty picture slot in rule order; SetTextures
 * fills the slots later, so it has an effect only once the cards exist.
 */
namespace tovo.Events;

/// <summary>The rules of the battle royale. Their pictures come from an asset bundle.</summary>
public sealed partial class UIBattleRoyaleHowItWorks : View
{
    public const int Rules = 4;

    private readonly List<Image> uiTextures = [];

    public Node thisPanel => Node;

    public void SetTextures(IReadOnlyList<Sprite?> textures)
    {
        // Pairs by position and stops at the shorter list: given three sprites, the fourth card
        // keeps what it had.
        foreach (var (slot, texture) in uiTextures.Zip(textures))
            slot.Sprite = texture;
    }

    protected override Node Build() =>
        Theme.Window("EventHowItWorks", Theme.List([.. Enumerable.Range(1, Rules).Select(Rule)]));

    private Node Rule(int number)
    {
        var picture = Theme.Icon(null, 0).Size(520, 366).Cropped();
        uiTextures.Add(picture);
        return Theme.CardRow(
            Ui.Stack(Ui.Stack(picture).Clip(18)).Pad(8).Background("frame_oak"),
            Ui.Column(8, Theme.Heading($"ArenaRule{number}Title"), Theme.Body($"ArenaRule{number}Text").FontSize(30))
                .Grow()
        );
    }
}
