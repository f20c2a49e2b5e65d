namespace tovo.MapScreens;

/// <summary>A map position that the player has named and saved on the server.</summary>
public class Bookmark(Bookmark.AvatarType avatarType, int coordinates1D, string name, int slot)
{
    public enum AvatarType
    {
        None,
        Favourite,
        Friend,
        Enemy,
    }

    /// <summary>The server's key for editing and deleting it.</summary>
    public int Slot { get; set; } = slot;
    public AvatarType Avatar { get; set; } = avatarType;
    public int Coordinates1D { get; set; } = coordinates1D;
    public string Name { get; set; } = name;
}
