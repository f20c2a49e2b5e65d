/*
 * Shows how many arena troops of each of three types the player has. Build makes a pill for each
 * type and keeps its label; UpdateLabels reads the counts afresh on enabling, since signals sent
 * while disabled are missed, and again on each UpdateUserArenaTroops.
 */
namespace tovo.Events;

/// <summary>The arena troops that are in the player's castle.</summary>
public sealed class UIBattleRoyaleTroopsInfo : View
{
    private const int Infantry = 1;
    private const int Ranged = 2;
    private const int Cavalry = 3;

    private Label infantryLabel = null!;
    private Label rangeLabel = null!;
    private Label cavalryLabel = null!;

    public void UpdateLabels() =>
        (infantryLabel.Text, rangeLabel.Text, cavalryLabel.Text) = (Count(Infantry), Count(Ranged), Count(Cavalry));

    protected override void OnEnabled()
    {
        UpdateLabels();
        WhileEnabled(GameManager.UpdateUserArenaTroops.Subscribe(UpdateLabels));
    }

    protected override Node Build() =>
        Ui.Row(40, Kind(Infantry, out infantryLabel), Kind(Ranged, out rangeLabel), Kind(Cavalry, out cavalryLabel))
            .AlignChildren(Align.Center);

    /// <summary>
    /// The counts are nested by tier and then by type, both under text keys, and only the tier in
    /// ARENA_TROOPS_TIER is read.
    /// </summary>
    private static string Count(int type) =>
        Utils.FormatNumber(Game.Instance.UserArenaTroops.GetValue($"{ArenaHelper.ARENA_TROOPS_TIER}").Int($"{type}"));

    private static Node Kind(int type, out Label count) =>
        Theme
            .Pill(
                Theme.Icon(TroopWidgets.Emblem(type), 72).Margin(-26, -8, 0, -8),
                count = Theme.Outlined().FontSize(32).OneLine().Centered().MinWidth(130)
            )
            .Pad(20, 0)
            .Height(56);
}
