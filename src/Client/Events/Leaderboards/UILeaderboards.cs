/*
 * Shows two grids of cards, one for players and one for alliances, with a card for each measure.
 * Board makes a card, turns it into a button and keeps that button in _buttons. Enabling the view
 * asks for the leaders, and UpdateLeaders then writes the reply into the labels that the kept
 * buttons hold.
 */
using static tovo.Events.UILeaderboardButton;

namespace tovo.Events;

/// <summary>A button for every board, each with its leader.</summary>
public sealed class UILeaderboards : View
{
    /// <summary>
    /// Filled while the view is built, and read when the leaders arrive.
    /// </summary>
    private readonly List<UILeaderboardButton> _buttons = [];

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Section("RankingsOfPlayers"),
            Group(LeaderboardRequestFor.Kingdom),
            Theme.Section("RankingsOfAlliances"),
            Group(LeaderboardRequestFor.Alliance)
        );

    protected override void OnEnabled()
    {
        // Subscribes before it asks, so that the reply cannot be missed.
        WhileEnabled(GameManager.UpdateLeaderboardsLeaders.Subscribe(UpdateLeaders));
        GameManager.Instance.GetLeaderboardsLeaders();
    }

    private void UpdateLeaders(JsonNode leaders)
    {
        foreach (var button in _buttons)
        {
            // The reply is keyed by the same board names that requests use, such as
            // "alliancesByPower".
            var leader = leaders.GetValue(TypeNameOf(button.leaderboardActionType, button.leaderboardRequestFor));
            // Board gives both labels to each button in the list, so neither is null here.
            button.leaderName!.Text = DisplayName.Join(leader.Text("allianceAcronym"), leader.Text("name"));
            // A value of zero or less leaves the label empty, which also clears an older number.
            button.valueLabel!.Text = leader.Long("value") is > 0 and var value ? Utils.FormatNumber(value) : "";
        }
    }

    /// <summary>
    /// Walks the enum, so a new measure gets a card in both groups, but it needs an entry in the
    /// button's table as well.
    /// </summary>
    private Node Group(LeaderboardRequestFor scope) =>
        Ui.Grid(
            2,
            Theme.SmallGap,
            [.. Enum.GetValues<LeaderboardActionType>().Select(measure => Board(measure, scope))]
        );

    private Node Board(LeaderboardActionType measure, LeaderboardRequestFor scope)
    {
        var (name, value) = (
            Theme.Caption().Plain().OneLine().Shrink(0.6f),
            Theme.Strong().FontSize(30).Tint(Palette.Good)
        );
        var card = Theme.Card(
            Ui.Row(Theme.SmallGap, Theme.Icon(IconOf(measure), 92), Theme.Strong(TitleTermOf(measure)).Grow())
                .Height(96),
            Ui.Column(name.Centered(), value.OneLine().Centered()).Height(84)
        );
        Theme.Pressable(card).Named(TypeNameOf(measure, scope));
        // The button component sits on the card itself, so a click anywhere on the card opens the
        // board.
        _buttons.Add(
            card.Add(
                new UILeaderboardButton
                {
                    leaderboardActionType = measure,
                    leaderboardRequestFor = scope,
                    leaderName = name,
                    valueLabel = value,
                }
            )
        );
        return card;
    }
}
