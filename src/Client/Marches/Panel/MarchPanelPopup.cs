/*
 * Fills the popup for one row, decides whether that row can take the order, and carries out the
 * press of its button. Show stores the row and order type that OnMarchClicked reads later. A row
 * without attachedRss starts a new march; any other goes through Redirect, which picks the march
 * type, runs the stamina and peace shield checks and calls RedirectMarch. The window calls
 * CanServe too, to find its first choice.
 */
using static tovo.UI.MarchPanelWindowScript;

namespace tovo.UI;

/// <summary>Stands under a row of the march panel, and sends that march, or a new one, to the tile that was chosen.</summary>
public sealed partial class MarchPanelPopup : ShowHideComponent
{
    public MarchPanelItem? SelectedItem { get; private set; }
    public CreateMarchType Type { get; private set; }

    private MarchPanelWindowScript? Parent => field ??= Node.GetInParents<MarchPanelWindowScript>();

    private MarchTarget Target => Parent?.Target ?? default;

    private static GameManager Manager => GameManager.Instance;

    public void Show(MarchPanelItem itm, CreateMarchType type)
    {
        (SelectedItem, Type) = (itm, type);
        descriptionLabel.Text =
            itm.attachedRss == null
                ? Localization.Get("MarchPanelPopupCreateMarch")
                : Localization.Fact("MarchPanelPopupTroops", Utils.FormatNumber(itm.GetMarchTroopCount()));
        // CanServe holds for null whatever the type, so the new-march row keeps its button. With
        // Other, the march properties listed there narrow PlayerMarchCacheResource alone, since
        // "and" binds tighter than "or".
        marchButton.SetActive(CanServe(itm.attachedRss, type, Target.Position));
        // Reads the button's active state, so it must come after the button has been switched.
        _turnsLabel.SetActive(marchButton.Node.Active && itm.attachedRss != null);
        marchButtonLabel.Term = type switch
        {
            CreateMarchType.Scout => "Scout",
            CreateMarchType.Explore => "ExploreMapPopUpTitle",
            _ => "March",
        };
        Show();
        PlaceUnder(itm);
    }

    public void OnMarchClicked()
    {
        // It stays in reach for a moment while it hides.
        if (!IsShown || SelectedItem is not { } item)
            return;
        if (item.attachedRss == null)
            UIManager.Instance.CreateNewMarchAction?.Invoke();
        else
            Redirect(item);
        // Ends the mode and hides this popup even while the shield question waits; Send still
        // works, as it has captured its own target, kind and keys.
        Parent?.ResetStartMarchState();
    }

    /// <summary>Whether this can turn to the tile for an order of the type: something that is out, or null for a new march.</summary>
    public static bool CanServe(object? rss, CreateMarchType type, Vector2 tile) =>
        !IsBoundFor(tile, rss)
        && (
            type == CreateMarchType.Other
                ? rss
                    is not (
                        ActiveReinforcement
                        or Rally
                        or PlayerArmyCacheResource
                        or PlayerMarchCacheResource
                        and (
                            { MarchType: March.Type.Rally }
                            or { IsTradeTypeMarch: true }
                            or { IsScoutTypeMarch: true }
                            or { IsDefeated: true }
                        )
                    )
                : rss is null or PlayerMarchCacheResource { IsScoutTypeMarch: true }
        );

    /// <summary>
    /// With no selection, OnLateUpdate has no row to follow and OnMarchClicked does nothing.
    /// </summary>
    protected override void OnDisabled() => SelectedItem = null;

    /// <summary>
    /// Null and the kinds not named give false, so for them CanServe rests on its type test alone.
    /// </summary>
    private static bool IsBoundFor(Vector2 tile, object? rss) =>
        rss switch
        {
            PlayerMarchCacheResource march => march.CoordFinish == tile,
            PlayerGatheringCacheResource gathering => gathering.GridPosition == tile,
            _ => false,
        };

    /// <summary>
    /// Makes a new dictionary on each call, so Redirect may add the zone to it.
    /// </summary>
    private static Dictionary<string, JsonNode> KeysOf(object rss) =>
        rss switch
        {
            PlayerMarchCacheResource march => new() { ["entity"] = "march", ["entityId"] = march.MarchID },
            PlayerGatheringCacheResource gathering => new()
            {
                ["entity"] = "gathering",
                ["entityId"] = gathering.gatheringId,
            },
            _ => [],
        };

    private void Redirect(MarchPanelItem item)
    {
        // OnMarchClicked has already sent rows with a null attachedRss the other way.
        var keys = KeysOf(item.attachedRss!);
        // Read once, so that errand, zone and position agree and hold until the player answers the
        // question.
        var target = Target.Latest;
        var kind = Type switch
        {
            CreateMarchType.Scout => March.Type.Scout,
            CreateMarchType.Explore => March.Type.Explore,
            _ => target.Errand,
        };
        // Tests kind and not Type, so an Explore errand under Other gets its zone as well.
        if (kind == March.Type.Explore)
            keys["zone"] = new Exploration(target.Position).ZoneId;

        // A hunt that turns to other game is given back its stamina first. Scouts were asked about before their price.
        if (item.MarchType != March.Type.AttackMonster && SelectionRules.LacksStamina(kind, isRallyFort: false))
            SelectionRules.SayStaminaIsShort();
        else if (kind.IsAggressive() && kind != March.Type.Scout && SelectionRules.HasPeaceShield)
            UIGeneralModalWithConfirmation.AskTerms(
                "ActiveShieldPopUp",
                "ActiveShieldPopUpDescription",
                Send,
                replacing: true
            );
        else
            Send();

        void Send() => Manager.RedirectMarch(target.Position, kind, keys);
    }
}
