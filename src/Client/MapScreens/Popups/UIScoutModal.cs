namespace tovo.MapScreens;

/// <summary>Asks whether to pay for a scout's ride to the tapped tile.</summary>
public sealed partial class UIScoutModal : View
{
    private int scoutCost;

    private bool isScoutButtonEnabled => scoutButton.Interactable;

    public void UpdateCostStatus()
    {
        scoutButton.Interactable = (long)Game.Instance.getResource(ResourcesTypes.SILVER).Amount >= scoutCost;
        var colour = isScoutButtonEnabled ? "[76FF00]" : "[FF2F2F]";
        scoutCostValueLabel.Text =
            $"{colour}{ResourcesTypes.NameAmount(ResourcesTypes.SILVER, Utils.FormatNumber(scoutCost))}[-]";
    }

    public void StartScout()
    {
        if (isScoutButtonEnabled)
            UIManager.Instance.OnUserTryCreateMarch(
                () => GameManager.Instance.StartScout(true),
                MarchPanelWindowScript.CreateMarchType.Scout
            );
        else
            GameManager.Instance.StartScout(false);
    }

    protected override void OnEnabled()
    {
        var (target, castle) = (TappedTile.Tile?.GetGridPosition ?? Vector2.Zero, Game.Instance.User.GridPosition);
        scoutCost = TappedTile.InArena ? 0 : CostOf(TappedTile.Record) ?? scoutCost;
        coordinatesLabel.Text = TappedTile.InArena
            ? $"{Localization.Get("ArenaTitle")} {KingdomsHandler.GetDisplayCoordinatesString(target)}"
            : KingdomsHandler.GetDisplayCoordinatesWithKingdomString(target);
        scoutTipHolderObject.SetActive(!TappedTile.InArena);
        scoutDurationValueLabel.Text = TappedTile.RideTime(target, March.Type.Scout);
        marchSlowWorningHolder.SetActive(March.IntersectsForest(castle, target) != March.MarchTravelType.Default);
        _target.SpriteName = PictureOf(TappedTile.Record);
        UpdateCostStatus();
        Repeat(UpdateCostStatus, 1, 1);
    }

    protected override void OnDisabled() => CancelInvoke();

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

    private static string PictureOf(MapCacheResource? record) =>
        record switch
        {
            CastleCacheResource castle => WorldTile.CastleSprite(castle.Level, castle.SkinId),
            GatheringCacheResource field => WorldTile.ResourceSprite(field.MapResourceType),
            _ => "MiniWonder_Temple",
        };
}
