namespace Zund.LocalServer;

/// <summary>A lord as he is before anything has happened to him.</summary>
/// <param name="House">The acronym of his alliance.</param>
/// <param name="HeadStart">His days of play when the world was founded.</param>
/// <param name="Zeal">About 1: how fast he grows, and how large an army he keeps.</param>
public sealed record Lord(
    int Id,
    string Name,
    Tile Home,
    int AvatarId,
    string CountryCode,
    string? House,
    int Rank,
    double HeadStart,
    double Zeal
);
