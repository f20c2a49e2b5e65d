/*
 * Lays out a bonus as its title beside its value in the good colour. Rows wraps one such view per
 * bonus in a table row, passing the index along; the nodes are made only as the result is
 * enumerated.
 */
namespace tovo.UI;

/// <summary>A hero skill or a research that improves a troop, and by how much.</summary>
public sealed class UITroopBonusItem : View
{
    private Label _bonusTitle = null!;
    private Label _bonusValue = null!;

    public static IEnumerable<Node> Rows(IEnumerable<TroopFacts.Bonus> bonuses) =>
        bonuses.Select(
            (bonus, index) =>
                Theme.TableRow(
                    index,
                    Node.With<UITroopBonusItem>().Do(row => row.SetBonus(bonus.Name, bonus.Value)).Node
                )
        );

    public void SetBonus(string title, string bonus) => (_bonusTitle.Text, _bonusValue.Text) = (title, bonus);

    protected override Node Build() =>
        Ui.Row(Theme.Gap, _bonusTitle = Theme.Body().Grow(), _bonusValue = Theme.Strong().Tint(Palette.Good));
}
