/*
 * Builds the page of the shown event as a stack of blocks whose order on screen is the order of
 * the Add calls. SetupVisuals empties the list, adds the title and then picks the blocks by the
 * event's class. AddPlayerSet and AddAllianceSet each make a BlockSet through AddSet and keep it
 * in _playerSet or _allianceSet, which ShowPoints and the button handlers read later. Only fixed
 * texts and handlers are set here; points, prizes and countdown are filled in by ShowEvent
 * afterwards.
 */
using static tovo.Events.GameEvent;

namespace tovo.Events;

// Which blocks each kind of event has, and what they say.
public sealed partial class UICurrentEvent
{
    /// <summary>
    /// Gives the block a node of its own, named after its type, at the end of the list, and returns
    /// the block so that the caller can set it up.
    /// </summary>
    private T Add<T>(T block)
        where T : UIGameEventBlock => new Node(typeof(T).Name).Add(block).In(scrollView.Content);

    private void SetupVisuals()
    {
        // The old blocks go first, and the references to blocks that only some events have are
        // cleared with them. Otherwise a war shown after an arena event would still update the
        // arena's destroyed enter button.
        scrollView.Content.DestroyChildren();
        (_playerSet, _allianceSet) = (null, null);
        (scorePointsComponent, membersParticipationComponent, enterBattleRoyaleComponent) = (null, null, null);
        eventTitleComponent = Add(UIGameEventDescription.Title(EventArt.BannerOf(Shown.Type)));
        if (Shown.DifficultyTitle != "")
            Add(UIGameEventDescription.Line()).SetupVisuals(Shown.DifficultyTitle);
        // Each case adds a timer block, which ShowCountdown uses without a null check, so a new
        // kind of event needs one too.
        switch (Shown)
        {
            case UserGameEvent solo:
                AddTimer("MyPoints");
                AddPlayerSet(solo.Details, "EventTooltip");
                break;
            case AllianceGameEvent allied:
                AddTimer("AlliancePointsText");
                AddAllianceSet(allied.Details, "AllianceEventsContent", "PrizeTop10ReceivedReport");
                break;
            case KvKGameEvent war:
                // Added before the timer, so that the two kingdoms stand above the countdown.
                AddWarBlocks(war);
                AddTimer("MyPoints");
                AddBothSets(war, "KvkMyPointsDescription", "KvkAlliancePointsDescription");
                break;
            case BattleRoyaleGameEvent royale:
                AddTimer("MyPoints");
                enterBattleRoyaleComponent = Add(new UIGameEventBattleRoyaleEnter());
                enterBattleRoyaleComponent.SetupVisuals(OnOpenBattleRoyaleEvent);
                AddBothSets(royale, "HowToScorePointsTooltipRoyale", "AlliancePointsDescriptionRoyale");
                break;
        }
    }

    private void AddTimer(string pointsTerm)
    {
        eventTimerComponent = Add(new UIGameEventTimer());
        eventTimerComponent.SetupVisuals(Localization.Get(pointsTerm), useComponentTitle: Shown is TwoScopeGameEvent);
    }

    private void AddWarBlocks(KvKGameEvent war)
    {
        // The button's label and its action share this display number, so the map opens at the
        // kingdom that the label names.
        var enemy = KingdomsHandler.GetDisplayKingdomId(war.OtherKingdom);
        Add(new UIGameEventHeader())
            .SetupVisuals(
                EventTexts.Combatants(war.MyKingdom, war.OtherKingdom),
                Localization.Get("KvkGoToKingdomButton", ("KINGDOM_NUMBER", enemy)),
                () => OnGoToOtherKingdom(enemy),
                war.IsKillEvent()
            );
        Add(UIGameEventDescription.Question("KvkHowItWorksPrompt", "EventHowItWorks")).SetupVisuals(OnOpenHowItWorks);
    }

    private void AddBothSets(TwoScopeGameEvent both, string playerTerm, string allianceTerm)
    {
        // Either scope may be missing; its set then stays null and the refresh methods skip it.
        if (both.SoloDetails is { } solo)
            AddPlayerSet(solo, playerTerm);
        if (both.AllianceDetails is { } allied)
            AddAllianceSet(allied, allianceTerm, "PrizeReceivedReport");
    }

    private void AddPlayerSet(GameEventComponent scope, string descriptionTerm)
    {
        _playerSet = AddSet(scope, descriptionTerm, isAdditional: false);
        _playerSet.Leaders.SetupVisuals(
            Localization.Get("EventLeaders"),
            Localization.Get("EventLeadersDescription").WrapRightToLeft(50),
            Localization.Get("PrizeTop100ReceivedReport"),
            OnOpenLeaderboardPrizesUserKind
        );
    }

    private void AddAllianceSet(GameEventComponent scope, string descriptionTerm, string footerTerm)
    {
        // For a pure alliance event this is the only set, so it also gets the block on how to
        // score. In a war or an arena event it is additional and shows the alliance's points by
        // its own bar.
        _allianceSet = AddSet(scope, descriptionTerm, isAdditional: Shown.GameEventType != EventType.AllianceEvent);
        _allianceSet.Leaders.SetupVisuals(
            Localization.Get("Top10AlliancePrizesTitle"),
            Localization.Get("Top10AlliancePrizesInfo").WrapRightToLeft(50),
            Localization.Get(footerTerm),
            OnOpenLeaderboardPrizesAllianceKind
        );
        // Starts without any texts or rows; LoadMembers fills its grid when the server replies.
        membersParticipationComponent = Add(new UIGameEventAllianceParticipation());
        membersParticipationComponent.SetupVisuals(null, null, null, OnOpenAllianceMembersAllianceKind);
    }

    /// <param name="isAdditional">The alliance's set of an event with two scopes, which does not repeat how to score.</param>
    private BlockSet AddSet(GameEventComponent scope, string descriptionTerm, bool isAdditional)
    {
        var points = Add(new UIGameEventPoints(showsAlliancePoints: isAdditional));
        points.SetUpVisuals(Localization.Get(descriptionTerm).WrapRightToLeft(Shown is TwoScopeGameEvent ? 50 : 0));
        if (!isAdditional)
            scorePointsComponent = Add(new UIGameEventScorePoints());
        // Arguments are evaluated from left to right, so prizes are added before leaders. The page
        // reads points, how to score, prizes, leaders, and reordering the record's parameters
        // would reorder the blocks.
        return new(scope, points, Add(new UIGameEventPrizes()), Add(new UIGameEventEventLeaders()));
    }
}
