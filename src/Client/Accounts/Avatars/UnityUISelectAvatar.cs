/*
 * Lists the available portraits, shows the user's own with its texts, and sends a tapped one to
 * the server. The tiles are created once; each showing then reads the current avatar afresh and
 * frames its tile. A tap changes the texts at once, but the frame and large portrait wait until
 * the request has finished.
 */
namespace tovo.Accounts;

/// <summary>The profile's choice of portraits. A tap takes one at once.</summary>
[NamedScreen(Constants.SELECT_AVATAR)]
public sealed partial class UnityUISelectAvatar : SimpleTweenScreen
{
    private readonly List<UnityUIAvatar> instantiatedAvatars = [];
    private Node avatarsParentHolder = null!;
    private Image playerAvatar = null!;
    private Label playerAvatarName = null!;
    private Label playerAvatarDescription = null!;
    private UnityUIAvatar? LastSelectedAvatar;

    private static User User => Game.Instance.User;

    protected override void OnCreated() => SetAvatars();

    protected override void OnShow() => SetPlayerAvatar();

    protected override void OnHide() => LastSelectedAvatar?.RemoveFrame();

    private void SetAvatars()
    {
        // There is no upper limit: the list runs from the first number up to the first one that
        // has no sprite, so a gap hides everything after it.
        for (var id = User.FirstAvatar; Sprites.TryGet(User.GetAvatarSpriteNameFromID(id, true), out var sprite); id++)
        {
            var row = Node.With<UnityUIAvatar>($"Avatar {id}").In(avatarsParentHolder);
            row.RemoveFrame();
            row.SetAvatarImage(id, sprite);
            row.onSelect += OnSelectAvatar;
            instantiatedAvatars.Add(row);
        }
    }

    private void SetPlayerAvatar()
    {
        playerAvatar.SpriteName = User.GetAvatarSpriteName();
        Describe(User.AvatarID);
        // The old frame goes before the search, since the user's avatar may have no tile; then
        // nothing is framed.
        LastSelectedAvatar?.RemoveFrame();
        LastSelectedAvatar = instantiatedAvatars.Find(row => row.AvatarID == User.AvatarID);
        LastSelectedAvatar?.ShowFrame();
    }

    private void Describe(uint id) =>
        (playerAvatarName.Term, playerAvatarDescription.Term) = ($"Avatar{id}Title", $"Avatar{id}Description");

    private void OnSelectAvatar(UnityUIAvatar row)
    {
        Describe(row.AvatarID);
        GameManager.Instance.ChangeUserAvatar((int)row.AvatarID, OnUpdateFinished);
    }

    /// <summary>
    /// The outcome does not matter here, because the screen is redrawn from the user's actual
    /// avatar. After a refusal this also replaces the texts of the tapped portrait.
    /// </summary>
    private void OnUpdateFinished(bool success) => SetPlayerAvatar();
}
