namespace tovo.Construction;

/// <summary>The look of the player's castle. Built from nothing it is the default look.</summary>
public sealed class ActiveSkin(JsonNode? json = null)
{
    public const string BoosterName = "castleSkin";

    public string? SkinItemId { get; private set; } = json?.Text("itemId");

    /// <summary>What the castle wears again once a temporary skin ends; none for the default look.</summary>
    public string? LastingId { get; private set; } = json?.Text("lastingId");

    /// <summary>The end of a temporary skin, on the server's clock.</summary>
    public DateTime ExpireDate { get; private set; } = Utils.GetDateValue(json.GetValue("expire_at")) ?? default;
    public bool IsDefaultSkin { get; private set; } = json == null;
    public bool IsPermanent { get; private set; } = !json.Has("expire_at");

    public bool IsCastleSkinActive => HasPicture(SkinItemId);

    /// <summary>Whether the city can draw that skin.</summary>
    public static bool HasPicture(string? itemId) => itemId is "2000" or "2001" or "2002";

    /// <summary>None for the default look.</summary>
    public ItemCastleSkin? Item =>
        IsDefaultSkin || string.IsNullOrEmpty(SkinItemId)
            ? null
            : Game.Instance.Items.GetItem(SkinItemId) as ItemCastleSkin;

    public bool IsAsItem(ItemCastleSkin item) =>
        IsDefaultSkin == item.IsDefaultSkin && (IsDefaultSkin || SkinItemId == item.Id);

    /// <summary>Takes on a skin that the server has accepted, or the default look for no id.</summary>
    public void ChangeSkin(string? id)
    {
        var game = Game.Instance;
        var item = string.IsNullOrEmpty(id)
            ? null
            : game.Items.GetItem(id) as ItemCastleSkin
                ?? throw new ArgumentException($"Item {id} is no castle skin", nameof(id));

        game.ActiveBoosts.RemoveAll(boost => boost.BoosterName == BoosterName);
        if (IsPermanent)
            LastingId = IsDefaultSkin ? null : SkinItemId;
        SkinItemId = item?.Id ?? "0";
        IsDefaultSkin = item == null;
        IsPermanent = item?.IsPermanent ?? true;
        if (item == null)
            return;
        ExpireDate = game.CurrentUtcTime.AddSeconds(item.Quantity);
        game.AddActiveBoost(Booster.Until(IsPermanent ? null : ExpireDate, BoosterName));
    }
}
