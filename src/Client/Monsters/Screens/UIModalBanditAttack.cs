/*
 * Shows a tapped monster or fort with its rewards and offers an attack or a rally. OnShow takes
 * the target, makes a MonsterSheet of it, chooses the visible widgets and fills in the texts.
 * Follow, handed to KeepUpToDate, then compares the latest record with that sheet and either
 * closes the popup or refreshes rewards and rating.
 */
namespace tovo.UI;

/// <summary>The popup of a monster or a monster fort.</summary>
[NamedScreen(Constants.MODAL_MAP_BANDIT_ATTACK)]
public sealed partial class UIModalBanditAttack : SimpleTweenScreen
{
    private Label _coordsLabel = null!;

    /// <summary>The heading over the possible rewards.</summary>
    private Label _kingdomLabel = null!;
    private Label _nameLabel = null!;
    private Label _levelNotReachedLabel = null!;
    private Label _descriptionLabel = null!;
    private Label _suggestedTroopsLabel = null!;
    private FightRating _rating = null!;
    private Node _rewardsArea = null!;
    private Image _image = null!;
    private Button _attackButton = null!;
    private Button _rallyButton = null!;
    /// <summary>
    /// Made in OnShow and not replaced by Follow, which needs it as the standard to compare with.
    /// </summary>
    private MonsterSheet? _sheet;
    /// <summary>
    /// What the grid holds at present; ListRewards compares new rewards with it.
    /// </summary>
    private List<MonsterSheet.Reward> _rewards = [];
    private MarchTarget _target;

    public void Clear()
    {
        // Grid and list are emptied together. Were the list left as it was, ListRewards would take
        // the same rewards for already shown and leave the grid empty.
        _rewardsArea.DestroyChildren();
        _rewards = [];
    }

    public void AddRewardItem(string title, string sprite, ItemRarity rarity, string? storeType) =>
        Node.With<UIMonsterAttackRewardItem>().In(_rewardsArea).Set(title, sprite, rarity, storeType);

    public void OnAttackButton() => MilitaryManager.OrderMarch(_target);

    public void OnRallyButton() => FortRally.Call(_target);

    public void OnBookmarkButton()
    {
        // Hiding clears only the rewards here, so _sheet can still be read after closing.
        Close();
        Bookmarking.OfferByKingdom(_sheet?.Record);
    }

    public void OnShareButton()
    {
        Close();
        CastleActions.Share(_target.Record);
    }

    protected override void OnShow()
    {
        Clear();
        // With nothing tapped the former target stays in use.
        _target = MarchTarget.Tapped ?? _target;
        _sheet = MonsterSheet.Of(_target.Record);
        // A null sheet fails both patterns, so neither order button is shown for a record of
        // another kind.
        _attackButton.SetActive(_sheet is { IsFort: false });
        _rallyButton.SetActive(_sheet is { IsFort: true });
        _suggestedTroopsLabel.SetActive(_sheet is { IsFort: true });
        // Abroad the gate text stays hidden, even for a monster whose level is too high.
        _levelNotReachedLabel.SetActive(_sheet is { LevelGate: not null, IsAbroad: false });
        if (_sheet != null)
            Fill(_sheet);
        KeepUpToDate(Follow);
    }

    protected override void OnHide() => Clear();

    private void Follow()
    {
        // A vanished record gives a null sheet, whose missing title differs from the old one and
        // closes the popup. The title is made from name and level, so a change in either closes it
        // too. If the popup opened without a sheet, it stays open.
        var sheet = MonsterSheet.Of(_target.Latest.Record);
        // Somebody else has beaten it, or it has moved on.
        if (_sheet != null && sheet?.Title != _sheet.Title)
        {
            Close();
            return;
        }
        ListRewards(sheet?.Rewards ?? []);
        Rate();
    }

    private void ListRewards(List<MonsterSheet.Reward> rewards)
    {
        // The lists are compared by value and in order, so unchanged rewards leave the existing
        // items in place.
        if (rewards.SequenceEqual(_rewards))
            return;
        // Clear also resets _rewards, so it must come before the assignment.
        Clear();
        _rewards = rewards;
        foreach (var (title, sprite, rarity, storeType) in rewards)
            AddRewardItem(title, sprite, rarity, storeType);
    }

    private void Rate()
    {
        _rating.SetActive(_sheet is { IsFort: false, LevelGate: null, IsAbroad: false });
        if (_target.Record is MonsterCacheResource monster)
            _rating.Show(monster);
    }

    private void Fill(MonsterSheet sheet)
    {
        _nameLabel.Text = sheet.Title;
        _kingdomLabel.Text = Localization.Caption(Localization.Get("Chancetogetrewards"));
        _coordsLabel.Text = KingdomsHandler.GetDisplayCoordinatesWithKingdomString(sheet.Record.GridPosition);
        _image.SpriteName = sheet.Picture;
        _descriptionLabel.Text = sheet.Description;
        _suggestedTroopsLabel.Text = sheet.RecommendedTroops ?? "";
        _levelNotReachedLabel.Text = sheet.LevelGate ?? "";
        // Both buttons get the same value, though one is hidden. A fort has no level gate, so for
        // it only the kingdom counts.
        _attackButton.Interactable = _rallyButton.Interactable = sheet is { LevelGate: null, IsAbroad: false };
    }
}
