/*
 * Holds the choices from which AvatarPainter decides which shapes to paint and in which colours.
 */
namespace tovo.UI;

/// <summary>The parts and colours that one of the players' portraits is put together from.</summary>
internal sealed record AvatarLook(
    uint Skin,
    uint HairColor,
    AvatarLook.Hairstyle Hair,
    AvatarLook.Whiskers Beard,
    AvatarLook.Headgear Hat,
    AvatarLook.Garment Dress,
    uint Cloth
)
{
    public enum Hairstyle
    {
        Bald,
        Short,
        Curls,
        Long,
        Braids,
    }

    public enum Whiskers
    {
        None,
        Moustache,
        Goatee,
        Full,
    }

    public enum Headgear
    {
        None,
        Crown,
        Circlet,
        Helm,
        Hood,
        Cap,
        Turban,
    }

    public enum Garment
    {
        Furs,
        Plate,
        Robe,
    }

    /// <summary>
    /// The "or" belongs to the pattern and the beard is tested for both hairstyles, so long hair
    /// with a full beard gives false.
    /// </summary>
    public bool IsLady => Hair is Hairstyle.Long or Hairstyle.Braids && Beard == Whiskers.None;
}
