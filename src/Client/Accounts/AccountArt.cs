/*
 * Registers three account icons under names of their own, each composed from two other sprites.
 */
namespace tovo.Accounts;

internal sealed class AccountArt : ISpriteSource
{
    public void Register()
    {
        Sprites.Compose("account_secured", "icon_castle", "icon_lock");
        Sprites.Compose("more_invite", "icon_members", "mail_icon");
        Sprites.Compose("more_referrals", "icon_gift", "icon_player");
    }
}
