namespace tovo.Construction;

/// <summary>The look of the player's castle. Built from nothing it is the default look.</summary>
public sealed class ActiveSkin(JsonNode? json = null)
{
    public const string BoosterName = "castleSkin";

    public string? SkinItemId { get; private set; } = json?.Text("itemId");

    /// <summary>The end of a temporary skin, on the server's clock.</summary>
    public DateTime ExpireDate { get; private set; } = Utils.GetDateValue(json.GetValue("expire_at")) ?? default;
    public bool IsDefaultSkin { get; private set; } = json == null;
    public bool IsPermanent { get; private set; } = !json.Has("expire_at");

    /// <summary>Whether the city has a picture for this skin.</summary>
    public bool IsCastleSkinActive => SkinItemId is "2000" or "2001" or "2002";
}
