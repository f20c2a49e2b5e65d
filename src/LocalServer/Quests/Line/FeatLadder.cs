using Zund.LocalServer.Accounts;
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Quests;

/// <summary>Ever more of one kind of <see cref="Feat"/>, counted over the player's whole reign.</summary>
public sealed class FeatLadder : Ladder
{
    private readonly CityQuestTable.FeatRow _row;

    public FeatLadder(CityQuestTable.FeatRow row)
    {
        _row = row;
        Rungs = [.. row.Amounts.Select(rung => Rung(rung.Key, rung.Value))];
    }

    public override string Category => _row.Type == Train ? Train : Goal.Miscellaneous;
    public override bool IsSkippable => _row.Skippable;

    public bool IsOnTheLine(CityQuest rung) => _row.Line.Contains(rung.CastleLevel);

    public void Count(Feat feat, QuestLog log)
    {
        if (Rungs[0].Goal.Counts(feat))
            log.Totals[_row.Id] = log.Totals.GetValueOrDefault(_row.Id) + feat.Amount;
    }

    // A save from before the quests has counted nothing, and nobody should have to do these two again.
    public override long ProgressOf(Player player) =>
        _row.What switch
        {
            Goal.Alliance => player.Get<Membership>().IsMember() ? 1 : 0,
            Goal.Email => player.World.Peek<AccountBook>()?.LoginIdOf(player.Id, AccountBook.Email) is null ? 0 : 1,
            _ => player.Get<QuestLog>().Totals.GetValueOrDefault(_row.Id),
        };

    private CityQuest Rung(int castleLevel, long amount) =>
        new(
            _row.Ids.GetValueOrDefault(castleLevel, _row.Amounts.Count == 1 ? _row.Id : _row.Id + castleLevel),
            this,
            new Goal(_row.Type, _row.What, _row.Level, amount),
            amount,
            castleLevel
        )
        {
            Prize = _row.Prize,
        };
}
