/*
 * Derives a crest from the acronym alone, so equal tags give equal crests and no choice has to be
 * stored. Build makes the two stacked images, Create sizes them, and Show then picks their
 * sprites.
 */
namespace tovo.Alliances;

/// <summary>An alliance's coat of arms, which follows from its tag.</summary>
public sealed class AllianceCrest : View
{
    /// <summary>
    /// Order and length of both arrays decide the result: adding or moving an entry changes the
    /// crests of existing alliances.
    /// </summary>
    private static readonly string[] Fields = ["blue", "red", "green", "purple", "iron"];
    private static readonly string[] Charges =
    [
        "icon_crown",
        "attack_icon",
        "icon_castle",
        "emblem_cavalry",
        "icon_star",
        "food_l",
        "emblem_ranged",
    ];

    private Image _field = null!;
    private Image _charge = null!;

    public static AllianceCrest Create(float size) =>
        Node.With<AllianceCrest>("Crest")
            .Size(size)
            .Do(crest => crest._charge.Size(size * 0.46f).Anchor(Align.Center, 0, size * 0.04f));

    public void Show(string acronym)
    {
        // The hash wraps on overflow. "AB" gives 65 * 31 + 66 = 2081; 2081 % 5 = 1 picks red, and
        // 2081 % 7 = 2 picks icon_castle.
        var number = acronym.Aggregate(0u, (sum, letter) => unchecked(sum * 31 + letter));
        _field.SpriteName = $"alliance_shield_{Fields[number % Fields.Length]}";
        _charge.SpriteName = Charges[number % Charges.Length];
        // An empty tag hashes to 0, which leaves a plain blue field.
        _charge.SetActive(acronym != "");
    }

    protected override Node Build() => Ui.Stack(_field = Ui.Image().Cover(), _charge = Ui.Image());
}
