/*
 * Leads the random player to account screens that chance seldom opens, and fills in the forms
 * there. SeeToAccount taps along one path of buttons, then hands over to FillInForm if a sign-in
 * or friend code field is showing. Both tap through TapIfInReach.
 */
using Zund.LocalServer.Accounts;

namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    /// <summary>
    /// Each row is a path from the city, one tap per name, in order.
    /// </summary>
    private static readonly string[][] WaysToAccountScreens =
    [
        ["Header Profile", "Change Avatar"],
        ["Header Profile", "Change Flag"],
        ["Header Profile", "Change Name"],
        ["Header Profile", "Change Side"],
        ["Header Profile", "ProfileAccount", "SecureAccount"],
        ["Header Profile", "ProfileConnectivity", "ConnectToFacebook"],
        ["Header Profile", "ProfileConnectivity", "ConnectToGoogle"],
        ["Header Profile", "ProfileNotifications"],
        ["Header Profile", "ProfileOptions", "Change Language"],
        ["Header Profile", "Open Lord", "Change Flag"],
        ["Header Profile", "Open Lord", "Change Name"],
        ["MoreButton", "ReferAFriend"],
    ];

    /// <summary>Chance alone seldom gets past the profile, and never spells an address or a code.</summary>
    private void SeeToAccount()
    {
        // Outside the city the path is empty, but the check for a form below still runs.
        foreach (var target in IsInCity ? OneOf(WaysToAccountScreens) : [])
        {
            // Any stops at the first button that takes the tap, so one step taps once; if none
            // does, the rest of the path is dropped.
            if (!Sight.Matching(target).Select(node => node.GetInParents<Button>()).OfType<Button>().Any(TapIfInReach))
                break;
            _game.Frames(4, perSecond: 6);
        }
        if (_game.Shows("SignInEmail") || _game.Shows("FriendCode"))
            FillInForm();
    }

    private void FillInForm()
    {
        // Chosen once for the form, so all password fields get the same word.
        var (address, password) = (OneOf("ada@zund.example", "bea@zund.example"), OneOf("drawbridge", "portcullis"));
        // Copied to a list first, since tapping and typing may change the tree being walked.
        foreach (var field in Stage.Root.GetAllInChildren<TextField>().ToList())
        {
            if (!TapIfInReach(field))
                continue;
            // The friend code is that of a random player in the world, which may be the player
            // himself.
            var text = field.Node.Name switch
            {
                "SignInEmail" => address,
                "FriendCode" => ReferralsArea.CodeOf(Server.InWorld(world => OneOf([.. world.PlayerIds]))),
                _ => password,
            };
            Note($"type \"{text}\"");
            // Selecting everything makes the new text replace the old rather than follow it.
            Input.PressKey(Key.SelectAll);
            Input.Type(text);
            _game.Frames();
        }
        Input.PressKey(Key.Enter);
        _game.Frames();
    }

    /// <summary>
    /// True only if a tap was made; a control that is unusable or has no point to tap is passed
    /// over.
    /// </summary>
    private bool TapIfInReach(Control control)
    {
        if (!control.IsUsable || PointOn(control) is not { } point)
            return false;
        Tap(point, control.Node.Path);
        return true;
    }
}
