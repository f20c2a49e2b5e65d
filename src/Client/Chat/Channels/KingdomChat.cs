namespace tovo.Chat;

/// <summary>Its id names no kingdom: the server knows in which the player is.</summary>
public sealed class KingdomChat() : ChatChannel(Type.Kingdom)
{
    public override string GetChannelLocalizedName() => Localization.Get("KingdomUppercase");
}
