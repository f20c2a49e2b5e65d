using Zund.LocalServer.MapScreens;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Where a lord lives. Its fog is lifted.</summary>
    public Vector2 CastleOf(string lord) => LiftFog(Lord(lord).With(player => player.Profile.Castle));

    /// <summary>Taps a tile, and waits until its popup takes taps.</summary>
    public Play OpenTile(Vector2 tile) => TapMapTile(tile).Wait(0.5);

    /// <summary>Shows an older popup for a tile, as no tap does.</summary>
    public Play OpenOlderPopup(Vector2 tile, Node popup)
    {
        UIModal.Instance.HideAll();
        GameManager.Instance.activeKingdomTile = LookAtTile(tile).MapTile(tile);
        UIModal.Instance.Show(popup);
        return Wait(0.5);
    }

    public Play AddBookmark(Vector2 tile, string name, string? kind = null)
    {
        OpenTile(tile).Tap("Bookmark").Type("Name", name);
        return (kind == null ? this : Tap(kind)).Tap("BookmarkSave").Wait(1);
    }

    public List<SavedPlaces.Place> SavedBookmarks => OnServer(player => player.Get<SavedPlaces>().All.ToList());

    /// <summary>Sends troops to a field through its popup, and waits until they are at work.</summary>
    public Play Occupy(Vector2 field)
    {
        var before = GameManager.Instance.PlayerGatheringsInfo.Count;
        OpenTile(field).Tap("TileOccupy").SendMarch();
        for (var waited = 0; waited < 300 && GameManager.Instance.PlayerGatheringsInfo.Count == before; waited++)
            Wait(1);
        return this;
    }
}
