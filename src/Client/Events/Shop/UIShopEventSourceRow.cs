/*
 * Turns the name of a token source into an icon and a translated line, with the season's monster
 * name filled in where the text has a place for it.
 */
namespace tovo.Events;

/// <summary>An activity that yields tokens.</summary>
public sealed class UIShopEventSourceRow : View
{
    private Image _icon = null!;
    private Label sourceName = null!;

    public void Init(string source, SpecialEventType season)
    {
        // SpecialEventHandler matches with case, so "defeatMonster" must become "DefeatMonster"
        // before the lookup.
        var name = Utils.UppercaseFirst(source);
        var placeholder = SpecialEventHandler.GetReplacementKeyMonster(name);
        (var term, _icon.SpriteName) = placeholder switch
        {
            "{MONSTER}" => ("DefeatMonsterDynamic", "emblem_monster"),
            "{MONSTER_FORT}" => ("DefeatFortDynamic", "rally_icon"),
            _ => (name, name.Contains("Gather") ? "gather_icon" : "attack_icon"),
        };
        var text = Localization.GetOrEmpty("ShopEventInfoSource" + term);
        // Replace throws on an empty search string, so a source without a placeholder skips it.
        sourceName.Text =
            placeholder == "" ? text : text.Replace(placeholder, SpecialEventHandler.GetGenericMonster(name, season));
    }

    protected override Node Build() => Theme.CardRow(_icon = Theme.Icon(size: 88), sourceName = Theme.Body().Grow());
}
