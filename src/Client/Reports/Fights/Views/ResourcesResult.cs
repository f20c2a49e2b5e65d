/*
 * Keeps one label for each resource type, made together with the view. Build places each label
 * under its icon, and Show only rewrites texts and colours, so the row always has the same types
 * in the same order.
 */
namespace tovo.Reports;

/// <summary>The plunder of a battle, as a gain or a loss.</summary>
public sealed class ResourcesResult : View
{
    private readonly Dictionary<int, Label> _amounts = ResourcesTypes.InOrder.ToDictionary(
        type => type,
        _ => Theme.Strong().OneLine().Centered()
    );
    private readonly Label _heading = Theme.Heading().FontSize(36).Centered();

    public void Show(JsonNode? resources, bool areLost)
    {
        // With no resources listed the card hides itself, so callers need not check.
        SetActive(resources.Members().Any());
        _heading.Term = areLost ? "ReportResourcesLost" : "ReportResourcesPlundered";
        foreach (var (type, label) in _amounts)
        {
            // The amounts are keyed by the type's number as text, so type 2 is read from "2".
            var amount = resources.Long($"{type}");
            // The minus is left out at zero, so an untouched resource does not read as -0.
            label.Text = (areLost && amount > 0 ? "-" : "") + Utils.FormatNumberKilo(amount);
            label.Tint(areLost ? Palette.Danger : Palette.Good);
        }
    }

    protected override Node Build() =>
        Theme.Card(
            Tone.Gold,
            _heading,
            Ui.Row(
                8,
                [
                    .. _amounts.Select(amount =>
                        Ui.Column(
                                0,
                                Theme.Icon(ResourcesTypes.IconOf(amount.Key), 76).Align(Align.Center),
                                amount.Value
                            )
                            .Grow()
                    ),
                ]
            )
        );
}
