/*
 * Shows what a scout's ride costs and how long it takes, and sends him on request. ShowFor stores
 * the target before it shows the node, because OnEnabled reads it for the cost, the texts and the
 * picture. UpdateCostStatus compares the cost with the player's silver and sets the button, whose
 * state then decides which way StartScout takes.
 */
namespace tovo.MapScreens;

/// <summary>Asks whether to pay for a scout's ride.</summary>
public sealed partial class UIScoutModal : View
{
    private MarchTarget _target;
    private int scoutCost;

    private bool isScoutButtonEnabled => scoutButton.Interactable;

    public void ShowFor(MarchTarget target)
    {
        _target = target;
        GameManager.Instance.ScreenManager.Hide();
        UIModal.Instance.HideExistingAndShow(Node);
    }

    public void UpdateCostStatus()
    {
        scoutDurationValueLabel.Text = TappedTile.RideTime(_target.Position, March.Type.Scout);
        // Set before the colour, which depends on it. For a cost of 500, 500 silver is enough and
        // gives green; 499 gives red.
        scoutButton.Interactable = (long)Game.Instance.getResource(ResourcesTypes.SILVER).Amount >= scoutCost;
        var colour = isScoutButtonEnabled ? "[76FF00]" : "[FF2F2F]";
        scoutCostValueLabel.Text =
            $"{colour}{ResourcesTypes.NameAmount(ResourcesTypes.SILVER, Utils.FormatNumber(scoutCost))}[-]";
    }

    public void StartScout()
    {
        // With enough silver the start is passed on as a callback of the march attempt. Without
        // it, StartScout is called directly with false and no march is attempted.
        if (isScoutButtonEnabled)
            UIManager.Instance.OnUserTryCreateMarch(
                () => GameManager.Instance.StartScout(true, _target),
                MarchPanelWindowScript.CreateMarchType.Scout,
                _target
            );
        else
            GameManager.Instance.StartScout(false, _target);
    }

    protected override void OnEnabled()
    {
        var (target, castle) = (_target.Position, Game.Instance.User.GridPosition);
        // A ride in the arena is free. Elsewhere a record without a cost leaves scoutCost as it
        // was. This comes before UpdateCostStatus is registered, as that reads the cost.
        scoutCost = TappedTile.InArena ? 0 : CostOf(_target.Record) ?? scoutCost;
        coordinatesLabel.Text = TappedTile.InArena
            ? $"{Localization.Get("ArenaTitle")} {KingdomsHandler.GetDisplayCoordinatesString(target)}"
            : KingdomsHandler.GetDisplayCoordinatesWithKingdomString(target);
        scoutTipHolderObject.SetActive(!TappedTile.InArena);
        marchSlowWorningHolder.SetActive(March.IntersectsForest(castle, target) != March.MarchTravelType.Default);
        _picture.SpriteName = PictureOf(_target.Record);
        KeepUpToDate(UpdateCostStatus);
    }

    private static int? CostOf(MapCacheResource? record)
    {
        var costs = Game.Instance.Requirements.ConstructionRequirements;
        return record switch
        {
            BuildingCacheResource building => costs.GetScoutCost(building.WatchtowerLevel),
            GatheringCacheResource gathering => costs.GetScoutCost(gathering.WatchtowerLevel),
            _ => null,
        };
    }

    /// <summary>
    /// A record of another kind, or none, gets the temple's picture.
    /// </summary>
    private static string PictureOf(MapCacheResource? record) =>
        record switch
        {
            CastleCacheResource castle => WorldTile.CastleSprite(castle.Level, castle.SkinId),
            GatheringCacheResource field => WorldTile.ResourceSprite(field.MapResourceType),
            _ => "MiniWonder_Temple",
        };
}
