using static tovo.Heroes.TroopsAndCommandersCommonData;

namespace tovo.Heroes;

/// <summary>A rank as stars. The full form adds its name and the button that promotes.</summary>
public sealed class CommanderWindowRanksHelper(bool isFull) : View
{
    private const int MostStars = 6;

    private readonly Image[] rankStarsImages = [.. Enumerable.Range(0, MostStars).Select(_ => Theme.Icon(size: 56))];
    private Label? rankName;
    private Button? rankUpButton;

    public Commander? AttachedCommander { get; private set; }

    public static CommanderWindowRanksHelper Create(bool isFull = false) =>
        new Node("Rank").Add(new CommanderWindowRanksHelper(isFull));

    public void Setup(Commander cmd)
    {
        AttachedCommander = cmd;
        SetupForRank(Math.Max(1, cmd.playerData.Rank), cmd.staticData.MaxRanks);
        rankUpButton?.SetActive(
            cmd.IsUnlocked && cmd.playerData.Rank < cmd.staticData.MaxRanks && cmd.Level == cmd.LevelCap
        );
    }

    public void SetupForRank(int rank, int maxRanks)
    {
        rankName?.Term = $"CommanderRank{rank}";
        foreach (var (index, star) in rankStarsImages.Index())
        {
            star.SetActive(index < maxRanks);
            (star.SpriteName, star.Color) =
                index < rank
                    ? (commanderRankStar, Color.White)
                    : (commanderRankDisabledStar, commanderDisabledStarColor);
        }
    }

    protected override Node Build()
    {
        var stars = Ui.Row(0, [.. rankStarsImages.Select(star => star.Node)]);
        return !isFull
            ? stars
            : Ui.Row(
                    Theme.Gap,
                    rankName = Theme.Strong().OneLine().Width(260),
                    stars.Grow(),
                    rankUpButton = Theme
                        .Button("CommanderPromote", OnUpgradeRankPressed, Tone.Gold)
                        .Small()
                        .MaxWidth(300)
                )
                .Height(Theme.SmallButtonHeight);
    }

    private void OnUpgradeRankPressed() =>
        CommanderWidgets.Screens.Show<UIWindowCommanderUpgrade>().SetupForIncreaseRank(AttachedCommander!);
}
