namespace tovo.City;

/// <summary>A plot of the older, scrolling city: a building that sways gently, or bare ground that opens the build list.</summary>
public sealed partial class UICityTile : View
{
    public int tileId { get; set; }
    public Building? ActiveBuilding { get; private set; }

    public void SetAnimator(Building building)
    {
        ActiveBuilding = building;
        ShowOccupied(true);
        var stage = CityManager.GetBuildingTexture(building.Level, building.Type);
        buildingIcon.SpriteName = CitySprites.PictureOf(building.Type, stage);
        (buildingName.Text, level.Text) = (building.Name, $"{building.Level}");
        scaffoldFx.SetActive(Game.Instance.IsBuildingOnTile(tileId) != null);
        uiButton.Clicked.Set(OnClick);
        // From a random point, so that the tiles do not move in step.
        animator.Play(SwayClip, Rng.Value);
    }

    public void SetTileEmpty()
    {
        ActiveBuilding = null;
        ShowOccupied(false);
        scaffoldFx.SetActive(false);
        SetFreeButton(false);
        buildingIcon.SpriteName = "_empty";
        uiButton.Clicked.Set(OnClick);
        uiButton.Clicked.Add(() => GameManager.Instance.uiScripts.uiConstructBuilding.ShowMenuEntries());
    }

    public void SetFreeButton(bool status) => freeUpgradeButton.SetActive(status);

    public void OnClick() => GameManager.activeTileId = tileId;

    public void OnFreeButtonClicked()
    {
        if (Game.Instance.IsBuildingOnTile(tileId) is { } timer)
            GameManager.Instance.UseFreeSpeedUp(timer);
    }

    protected override void OnEnabled()
    {
        if (ActiveBuilding != null)
            SetAnimator(ActiveBuilding);
    }

    private void ShowOccupied(bool occupied) => animator.Enabled = nameHolder.Active = occupied;
}
