/*
 * Fills a grid with one unlocked tile for each portrait and marks the tile of the user's current
 * avatar. The tiles are made once, on creation; after that, a subscription held while the view is
 * enabled moves the mark when the avatar changes.
 */
namespace tovo.Accounts;

/// <summary>The portraits to choose from on the lord's page.</summary>
public sealed class UISelectUserAvatar : View
{
    private const uint First = 100;
    private const uint Last = 199;

    /// <summary>The first portrait, by the number that the profile's picker knows it by, too.</summary>
    private const uint Twin = 106;

    private readonly List<UIUserAvatar> avatars = [];
    private Node grid = null!;

    public void UpdateAvatars()
    {
        // All marks are cleared first, so at most one tile stays selected, and none if no tile
        // carries the current number.
        var current = Game.Instance.User.AvatarID;
        avatars.ForEach(tile => tile.SetNotSelected());
        avatars.Find(tile => tile.avatarID == current)?.SetSelected();
    }

    protected override Node Build() => Theme.Well(grid = Ui.Grid(4, Theme.SmallGap));

    protected override void OnCreated() => Refresh();

    protected override void OnEnabled() =>
        WhileEnabled(Game.Instance.User.AvatarProperty.Subscribe(_ => UpdateAvatars()));

    private void Refresh()
    {
        for (var id = First; id <= Last; id++)
        {
            if (id == Twin)
                continue;
            // The first number without a sprite ends the list, so portraits must be numbered
            // without gaps.
            if (!Sprites.TryGet(User.GetAvatarSpriteNameFromID(id, withPrefix: true), out var sprite))
                return;
            // The tile with picture 100 carries number 106, and 106 is skipped above, so that
            // number appears only once.
            var tile = Node.With<UIUserAvatar>($"Avatar {id}").In(grid);
            (tile.avatarID, tile.avatarSprite.Sprite) = (id == First ? Twin : id, sprite);
            tile.SetLockedState(false);
            avatars.Add(tile);
        }
    }
}
