/*
 * Checks the castle's skins: choosing and applying one, its running out, the return of a permanent
 * skin, and the layout of the strip of cards. Most scenarios open the skin window from the
 * castle's ring and judge the result by the castle's displayed level, which is SKIN while a skin
 * is worn and LEVEL3 for the plain castle in this save. Skins are timed by the server, so the
 * scenarios jump, wait or relaunch to get past their end.
 */
using Zund.LocalServer;
using Zund.LocalServer.Items;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.Construction;

public class CastleSkinScenarios
{
    private static Play OpenSkins(Play game) => game.TapBuilding(CASTLE).Tap("RingSkins").Wait(1);

    /// <summary>
    /// The button stays visible when there is nothing to apply, so its state is read instead of its
    /// presence.
    /// </summary>
    private static bool CanApply(Play game) => game.Find<Button>("CastleSkinApply").Interactable;

    [Scenario]
    public void ASkinChangesTheCastleOutlastsALogInAndRunsOut()
    {
        using var game = Play.From(Saves.Midgame);
        Assert.False(CanApply(OpenSkins(game).ShouldShow("Headquarters3", "NoBonuses")));
        Assert.False(CanApply(game.Tap("Harvest Hall").Wait(1)));
        // Dragging the duration strip to the right moves from 30 days to 7. One second after
        // applying, less than 7 full days remain, hence "06d" below.
        game.Drag("30 days", new(328, 0)).Wait(1).ShouldShow("Duration: 7 Days", "+5%", "-5%");
        game.Tap("Apply").Wait(1).ShouldShow("Time left: 06d").Tap("Close").Wait(2);
        Assert.Equal(Common.Level.SKIN, game.Building(CASTLE).level);

        game.Relaunch(
            again =>
            {
                Assert.Equal(Common.Level.SKIN, again.LogIn().Building(CASTLE).level);
                // The relaunch comes one minute before the 7 days end, so two minutes of waiting
                // cross the end while the window is open. The time left must go without the window
                // being opened again.
                OpenSkins(again).ShouldShow("Time left").Wait(TimeSpan.FromMinutes(2)).ShouldNotShow("Time left");
                Assert.Equal(Common.Level.LEVEL3, again.Building(CASTLE).level);
                Assert.DoesNotContain(Game.Instance.ActiveBoosts, boost => boost.BoosterName == ActiveSkin.BoosterName);
            },
            after: TimeSpan.FromDays(7) - TimeSpan.FromMinutes(1)
        );
    }

    [Scenario]
    public void APermanentSkinShowsAgainOnceATemporaryOneEnds()
    {
        using var game = Play.From(Saves.Midgame);
        // Award 2002 makes the permanent skin available. The temporary one is applied over it and
        // must hide it without replacing it.
        game.Server.With(player => player.Award(2002));
        OpenSkins(game.Wait(1))
            .Tap("Gilded Palace")
            .Tap("Apply")
            .Wait(1)
            .Tap("Frostkeep")
            .Tap("Apply")
            .Wait(1)
            .Tap("Close");

        game.Jump(TimeSpan.FromDays(7)).Wait(3).ShouldAgreeWithServer();
        Assert.Equal(("2002", true), (Game.Instance.ActiveSkin.SkinItemId, Game.Instance.ActiveSkin.IsPermanent));
        Assert.Equal(Common.Level.SKIN, game.Building(CASTLE).level);
    }

    [Scenario]
    public void ReplacingATemporarySkinAsksFirstAndARefusalChangesNothing()
    {
        using var game = Play.From(Saves.Midgame);
        OpenSkins(game).Tap("Frostkeep").Tap("Apply").Wait(1).Tap("Default").Tap("Apply").Tap("Cancel").Wait(1);
        // The first skin was applied without a question. Putting the default in its place asks,
        // and cancelling leaves that one request as the only one sent.
        Assert.Single(game.Sent("useSkin"));

        // The request now goes out but fails, so the skin worn before, 2000, must still be active.
        game.Server.Intercept = (_, _) => new Reply(Reply.Failure);
        game.Tap("Apply").Tap("Ok").Wait(1).ShouldShow("PleaseTryAgainLater").Tap("Ok").Wait(1);
        Assert.Equal("2000", Game.Instance.ActiveSkin.SkinItemId);

        game.Server.Intercept = null;
        game.Tap("Apply").Tap("Ok").Wait(1);
        // Returning to the default is sent as an empty object, without a skin id.
        Assert.Empty(game.Sent("useSkin")[^1].AsObject());
        Assert.Equal(Common.Level.LEVEL3, game.Building(CASTLE).level);
    }

    [Scenario]
    public void TheStripHasNoEmptySideAndTheWheelChoosesWhatItCentres()
    {
        using var game = OpenSkins(Play.From(Saves.Midgame));
        var cards = game.Find<ScrollView>("Default").Content.Children;
        // The first card must begin within 60 pixels of the left edge and the last must end within
        // 60 of the right, so neither side has a gap.
        Assert.True(cards[0].Widget.ScreenRect.X < 60 && cards[^1].Widget.ScreenRect.Right > Screen.Width - 60);

        game.Wheel("7 days", -1).Wait(1);

        var chosen = cards.Single(card =>
            card.Require<UICastleSkinButton>().State == UICastleSkinButton.ButtonState.Current
        );
        // The single card in the Current state must be the one whose centre lies within a pixel of
        // the screen's centre.
        Assert.Equal(Screen.Width / 2f, chosen.Widget.ScreenRect.Center.X, 1f);
    }

    [Scenario]
    public void ASkinOfAnHourIsNotCalledPermanent()
    {
        var button = Node.With<UICastleSkinButton>();
        using var game = Play.From(Saves.NewPlayer).Show(button);
        // Fills a lone button with a skin of 3600 seconds. A duration well under a day must still
        // be written as a time.
        button.Set(default, new(JsonNode.Parse("""{"type": "winter", "seconds": 3600}""")!));
        game.ShouldShow(Utils.FormatTimeFriendly(3600)).ShouldNotShow("Permanent");
    }
}
