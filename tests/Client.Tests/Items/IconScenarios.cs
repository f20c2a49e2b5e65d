/*
 * Proves that the icon names used by items, tokens, boosts, daily tasks, researches and bonuses
 * lead to sprites that can be drawn. Names are gathered from the running game and looked up first,
 * then drawn, because the list of missing pieces fills up during drawing.
 */
namespace Zund.Client.Tests.Items;

public class IconScenarios
{
    private static IEnumerable<string> Researches => ResearchTypes.stringId.Skip(1);

    private static IEnumerable<string> BonusIcons =>
        Enum.GetValues<BonusType>().Select(type => Bonuses.GetBonusImageDetails((int)type)!.imageName);

    private static IEnumerable<string> Tokens =>
        from season in Enum.GetValues<SpecialEventType>()
        from token in (TokenType[])[TokenType.Common, TokenType.Rare]
        select SpecialEventHandler.GetTokenSpriteName(token, season);

    [Scenario]
    public void EveryItemBoostBonusResearchAndTaskHasAnIconThatDraws()
    {
        using var game = Play.From(Saves.NewPlayer);
        var items = Game.Instance.Items.Catalogue.Select(item => item.GetIconSpriteName()).ToList();
        Assert.NotEmpty(items);
        // Empty names are filtered from the bonus and alliance icons alone; one from another
        // source stays in and must resolve.
        string[] names =
        [
            .. items,
            .. Tokens,
            .. ItemsHandler.AvailableBoosts.Values,
            .. ItemsHandler.AvailableDailyTasks.Values,
            .. Researches,
            .. BonusIcons.Concat(AllianceResearchConfig.Icons).Where(name => name != ""),
        ];

        Assert.All(names, name => Assert.True(Sprites.TryGet(name, out _), $"No sprite is named \"{name}\""));

        // An icon looks for its pieces only when it is drawn.
        foreach (var name in names.Distinct())
            Sprites.Get(name)!.Region(0.25f);
        // Meaningful only after the loop above has drawn the names.
        Assert.Empty(Sprites.Missing);
        // Two researches that share a picture fail here.
        Assert.Distinct(Researches.Select(name => Sprites.Get(name)));
    }
}
