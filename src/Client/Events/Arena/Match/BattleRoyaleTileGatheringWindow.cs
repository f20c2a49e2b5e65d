/*
 * Shows a loot tile, keeps it up to date while the popup is open, and starts the marches that the
 * tile allows. OnEnabled takes over the tapped target and repeats UpdateView, which reads the tile
 * anew, writes the labels and passes the result to SetItems and SetupVisuals. The button handlers
 * work on _target and _state as the last update left them. Disabling the view stops the
 * repetition.
 */
namespace tovo.Events;

/// <summary>The popup of a loot tile in the arena.</summary>
public sealed partial class BattleRoyaleTileGatheringWindow : View
{
    private static readonly Color NoOwnerColor = Color.Hex(0x347200);
    private static readonly Color SelfColor = Color.Hex(0x009898);
    private static readonly Color RivalColor = Color.Hex(0x37498D);

    /// <summary>
    /// Runs parallel to the children that SetItems puts into gridItems, so both must grow and
    /// shrink together.
    /// </summary>
    private readonly List<UIBattleRoyaleItem> itemRows = [];
    private MarchTarget _target;
    private FieldState _state;

    /// <summary>
    /// Adds up count times load over the arena troops as long, so that a large army does not
    /// overflow, and caps the sum at int.MaxValue before the bonuses are applied. Whether the arena
    /// hero is resting goes into the bonus too.
    /// </summary>
    public static int GetTotalTroopsLoadCapacity()
    {
        var game = Game.Instance;
        var load = GameManager.Instance.arenaTroops.Sum(troop =>
            (long)troop.CountIn(game.UserArenaTroops) * troop.Load
        );
        var lordIsHome = game.HeroHandler.ArenaHero.Status == Hero.HeroStatus.Resting;
        return game.Bonuses.GetArenaRealTroopLoad(int.CreateSaturating(load), lordIsHome);
    }

    public void UpdateView()
    {
        // The target is refreshed before the state is built from its record, or the popup would go
        // on showing the tile as it was when tapped.
        _target = _target.Latest;
        _state = new FieldState(_target.Record);
        // Without a field there is nothing to show, so the popup closes before any label is
        // written.
        if (_state.Field is not { GridPosition: var place } field)
        {
            CloseModal();
            return;
        }
        title.Text = field.OutpostRuins is { } ruins
            ? Localization.Get("ArenaRuinsTitle", ("PLAYER_NAME", ruins.OwnerName))
            : Localization.Get("ArenaLootTitle", ("LEVEL", field.Level));
        _picture.SpriteName = WorldTile.FieldSprite(field);
        coordinates.Text = KingdomsHandler.GetArenaDisplayCoordinates(place);
        resourceQuantity.Text = Utils.FormatNumber(Math.Max(0, _state.AmountLeft));
        owner.Text = _state.Owner;
        totalLoadAvailable.Text = Utils.FormatNumber(GetTotalTroopsLoadCapacity());
        uiLavaWarningAlert.Init(
            ArenaHelper.Instance.TileInsideWarning(place.X, place.Y),
            LavaWarningType.ActiveWarning
        );
        // The items of a gathering under way come first, and those of the tile itself are used
        // only if there are none.
        var items = _state.Gathering?.Items ?? (field as GatherPointCacheResource)?.Items;
        // The record is passed on only for the player's own gathering, so a rival's progress is
        // not shown.
        SetItems([.. items.Elements().Select(id => id.AsInt())], _state.IsOccupiedByMe ? _state.Gathering : null);
        SetupVisuals(_state.IsGatheringPoint, _state.IsOccupiedByMe);
    }

    /// <summary>What the player's army has gathered fills the items one after another.</summary>
    public void SetItems(IReadOnlyList<int> ids, GatheringCacheResource? record)
    {
        while (itemRows.Count < ids.Count)
            itemRows.Add(Node.With<UIBattleRoyaleItem>().In(gridItems));
        for (; itemRows.Count > ids.Count; itemRows.RemoveAt(itemRows.Count - 1))
            itemRows[^1].Node.DetachAndDestroy();
        // With 250 gathered and items weighing 100, 200 and 50, the rows receive 250, 150 and 0:
        // the rest falls to 150, then to -50, which is raised to 0. Each row caps its share at the
        // item's weight.
        var left = new FieldState(record).Progress?.Amount ?? 0;
        foreach (var (row, id) in itemRows.Zip(ids))
        {
            if (Game.Instance.Items.GetItem(id) is not { } item)
                continue;
            row.SetInfo(item, showProgress: record != null, Math.Max(0, left));
            left -= item.Weight;
        }
    }

    /// <summary>
    /// A free tile offers only occupying, the player's own only recalling, and a rival's scouting
    /// and attacking. isGatheringPoint is tested first and outweighs isOccupiedByMe.
    /// </summary>
    public void SetupVisuals(bool isGatheringPoint, bool isOccupiedByMe)
    {
        _totalLoadRow.SetActive(isGatheringPoint);
        owner.Color =
            isGatheringPoint ? NoOwnerColor
            : isOccupiedByMe ? SelfColor
            : RivalColor;
        Offer(occupyButton, isGatheringPoint);
        Offer(attackGatheringTroopsButton, !isGatheringPoint && !isOccupiedByMe);
        Offer(scoutGatheringTroopsButton, !isGatheringPoint && !isOccupiedByMe);
        Offer(recallGatheringTroopsButton, !isGatheringPoint && isOccupiedByMe);

        static void Offer(Button button, bool isShown)
        {
            button.SetActive(isShown);
            // Inside the arena a player who is out still sees the button but cannot press it.
            button.Interactable = !TappedTile.InArena || ArenaHelper.Instance.IsAlive;
        }
    }

    public void StartScout() => MilitaryManager.StartScout(_target);

    public void AttackGatheringTroops()
    {
        CloseModal();
        MilitaryManager.ShowAttackWindow(_target);
    }

    public void RecallGatheringTroops()
    {
        _state.Recall();
        CloseModal();
    }

    public void CloseModal() => UIModal.Instance.HideAll();

    protected override void OnEnabled()
    {
        // With no tapped tile the former target stays in use.
        _target = MarchTarget.Tapped ?? _target;
        // Started first: a look at a tile that has been emptied closes the popup at once, which ends this too.
        Repeat(UpdateView, 1, 1);
        UpdateView();
        itemsView.ScrollToStart();
    }

    protected override void OnDisabled() => CancelInvoke();
}
