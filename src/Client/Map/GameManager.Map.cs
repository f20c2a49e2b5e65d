/*
 * Copies map settings and landmarks from JSON into the shared game state, and turns wonder pushes
 * into notices. Kingdoms, runes and other sections that the JSON leaves out keep their present
 * value. Once BindWonderPushes has registered the handlers, each wonder push ends in
 * ShowWonderNews, which shows the notice and then fires WonderChanged.
 */
namespace tovo.Core;

public partial class GameManager
{
    private static void LoadMapConfig(JsonNode config)
    {
        var game = Game.Instance;
        MapHelper.UseFogOfWar = config.Bool("useFogOfWar");
        if (config.GetValue("kingdoms") is { } kingdoms)
            game.Kingdoms = new(kingdoms);
        if (config.GetValue("runes") is { } runes)
            game.Runes = new(runes);
        // The new wonders are appended below, so the old ones must go first, or a second config
        // would list them twice.
        if (config.Has("wonders"))
            game.WonderDefinitions.Clear();
        game.WonderDefinitions.AddRange(
            config.GetValue("wonders").Elements().OfType<JsonArray>().Select(wonder => new WonderDefinition(wonder))
        );
        if (config.GetValue("kingdomTitles") is { } titles)
            Game.WonderTitles = titles.ToUnsignedMap(bonuses => new WonderTitle(bonuses));
        game.LandmarkRadius = (ushort)config.UInt("landmarkRadius", game.LandmarkRadius);
        foreach (var (id, bonus) in config.GetValue("landmarkTypes").NumberedMembers())
            Game.LandmarkBonuses[(uint)id] = new(bonus.UInt("bonusId"), bonus.UInt("bonusValue"));
        // Replaces the whole list: {"2": {"5": true, "6": false}} leaves just (WOOD, 5).
        if (config.GetValue("attackableResourceTiles") is { } tiles)
            game.AttackableTilesLevels = [.. tiles.TileLevels()];
    }

    private static void LoadLandmarks(JsonNode data)
    {
        var game = Game.Instance;
        foreach (var (kingdom, landmarks) in data.GetValue("landmarks").NumberedMembers())
            game.Landmarks[(uint)kingdom] =
            [
                .. landmarks
                    .NumberedMembers()
                    .Select(entry => new Landmark((uint)kingdom, (uint)entry.Key, entry.Value)),
            ];
        // Comes after the loop, so that the player's kingdom is entered with its new landmarks in
        // place.
        if (data.Has("landmarks"))
            game.EnterKingdomLandmarks(game.User.KingdomId);
    }

    private void BindWonderPushes()
    {
        OnPush("onWonderEnteredContestedMode", _ => ShowWonderNews("NotificationWonderContested"));
        OnPush(
            "onWonderEnteredProtectedMode",
            body => ShowWonderNews("NotificationWonderProtected", ("PLAYER_NAME", NameOf("king", body)))
        );
        // The id becomes an enum name and then a text key; an id without a name would give "The"
        // and its number.
        OnPush(
            "onRefreshTitle",
            body =>
                ShowWonderNews(
                    "NotificationWonderTitleIssued",
                    ("TITLE_NAME", Localization.Get($"The{(WonderTitleKind)body.Int("id")}")),
                    ("KINGDOM_NUMBER", Game.Instance.User.DisplayKingdomId),
                    ("PLAYER_NAME", NameOf("owner", body))
                )
        );
    }

    /// <summary>
    /// For "king", the acronym "ABC" and the name "Ann" give "&lt;ABC&gt; Ann"; without an acronym,
    /// "Ann".
    /// </summary>
    private static string NameOf(string role, JsonNode? body) =>
        (body.Text($"{role}AllianceAcronym") is { Length: > 0 } acronym ? $"<{acronym}> " : "")
        + body.Text($"{role}Name");

    private static void ShowWonderNews(string stem, params ReadOnlySpan<(string, object?)> placeholders)
    {
        UINotification.Instance.Show(
            Localization.Get(stem + "Title"),
            Localization.Get(stem + "Text", placeholders),
            "reinforce_icon"
        );
        WonderChanged.Fire();
    }
}
