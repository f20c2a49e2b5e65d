/*
 * Turns the server's pushes about marches, gatherings, armies and attacks into changes of the
 * player's lists. DefineGameEventDelegatesMap ties each push name to a handler, which reads the
 * JSON body and calls the Add and Remove methods of GameManager or edits PlayerIncomingMarches
 * directly. Lists change before the signals fire, so listeners read the new state. A finished
 * attack changes no list: it is logged, and a defender who has the city in view sees it flash red.
 */
using AttackResult = tovo.Metrics.MetricsManagerHandler.AttackResult;

namespace tovo.Core;

public partial class GameManager
{
    private const float AlarmSeconds = 0.3f;
    private const int AlarmPulses = 3;

    private void DefineGameEventDelegatesMap()
    {
        BindMapPushes();
        OnPush("onRefreshKilledMonster", OnRefreshKilledMonster);
        OnPush("onRefreshMarch", OnRefreshMarch);
        OnPush("onMarchTurnedBack", body => ExplainReturn(body.Text("reason")));
        OnPush("onRefreshIncomingMarch", OnRefreshIncomingMarch);
        OnPush("onFinishIncomingMarch", body => RemoveIncomingMarches(march => march.Id == body.Int("id")));
        OnPush("onStartGathering", AddPlayerGatheringInfo);
        OnPush("onFinishGathering", body => OnFinishGathering(body.ULong("gatheringId")));
        OnPush("onFinishAttack", OnFinishAttack);
        OnPush("onRefreshArmy", body => AddPlayerArmyInfo(new(body)));
        OnPush("onFinishArmy", body => RemovePlayerArmyInfo(body.ULong("id")));
    }

    private static void OnRefreshKilledMonster(JsonNode? message)
    {
        // A push without a level leaves the last known one in place.
        if (message.GetValue("level") is { } level)
            Game.Instance.Monsters.LastKilledMonsterLevel = level.AsInt();
    }

    /// <summary>
    /// One push serves both the start and the end of a march: with time left it is added or
    /// updated, at zero or below it is removed.
    /// </summary>
    private void OnRefreshMarch(JsonNode? message)
    {
        var id = message.ULong("id");
        if (message.Int("time_left") > 0)
        {
            AddPlayerMarchInfo(message);
            return;
        }
        // RemovePlayerMarchInfo takes away the record alone, so the timer has to be dropped here
        // or its row would stay in the queue.
        DropTimer(Game.Instance.MarchTimers, timer => timer.MarchID == id);
        RemovePlayerMarchInfo(id);
    }

    /// <summary>
    /// The reason is a localization term. It is translated here for the arena's menu, while
    /// ShowTerms is given the terms themselves.
    /// </summary>
    private void ExplainReturn(string reasonTerm)
    {
        if (gameType == GameType.BattleRoyale)
            uiScripts.uiBattleRoyaleViewTopMenu.ShowMessage(
                Localization.Fact("Returning", Localization.Get(reasonTerm))
            );
        else
            UINotification.Instance.ShowTerms("Returning", reasonTerm, "error_icon");
    }

    private void OnRefreshIncomingMarch(JsonNode? message)
    {
        SoundManager.Instance.PlayOngoingAttackSound();
        // A known march is updated in place, so a warning or window that holds it sees the new
        // data, and what was revealed earlier is kept.
        if (PlayerIncomingMarches.FirstOrDefault(march => march.Id == message.Int("id")) is { } held)
            held.UpdateObject(message);
        else
            PlayerIncomingMarches.Add(new(message));
        UpdateIncomingMarches.Fire();
    }

    private void RemoveIncomingMarches(Func<IncomingMarch, bool> isGone)
    {
        PlayerIncomingMarches.RemoveAll(isGone);
        UpdateIncomingMarches.Fire();
    }

    private void OnFinishGathering(ulong id)
    {
        // The record must be looked up before it is removed below, because its tile tells which
        // incoming marches were bound for this gathering. Without a record those marches stay, but
        // the timer is still dropped.
        if (PlayerGatheringsInfo.FirstOrDefault(gathering => gathering.gatheringId == id) is { } finished)
            RemoveIncomingMarches(march => march.TargetCoordinates == finished.GridPosition);
        RemovePlayerGatheringInfo(id);
        // RemovePlayerGatheringInfo fires UpdateMarchMenu but not this signal.
        UpdateActiveMarchesViews.Fire();
    }

    private void OnFinishAttack(JsonNode? message)
    {
        var (attacker, defender, winner) = (
            message.GetValue("attacker"),
            message.GetValue("defender"),
            message.Text("winner")
        );
        var me = Game.Instance.User.Id;
        if (attacker.Int("id") == me)
        {
            // For the attacker, a winner that is neither side counts as a draw.
            var result = winner switch
            {
                "attacker" => AttackResult.Win,
                "defender" => AttackResult.Lost,
                _ => AttackResult.Draw,
            };
            MetricsManagerHandler.Log_AttackOffensive(
                result,
                attacker.Int("troopsLostAmount"),
                attacker.Int("powerLost")
            );
        }
        else if (defender.Int("id") == me)
        {
            // Here there are two outcomes: whatever is not "defender" is logged as lost.
            MetricsManagerHandler.Log_AttackDefensive(
                winner == "defender" ? AttackResult.Win : AttackResult.Lost,
                defender.Int("troopsLostAmount"),
                defender.Int("powerLost")
            );
            FlashCity();
        }
    }

    /// <summary>The city is drawn by a camera, so a veil behind the HUD stands in for its background.</summary>
    private void FlashCity()
    {
        if (!isCityViewActive)
            return;
        var veil = Ui.Box(Palette.Danger)
            .IgnoresInput()
            .Opacity(0)
            .Named("City View Background")
            .In(UIManager.Instance.Node);
        veil.Node.SiblingIndex = 0;
        // Yoyo counts the way up and the way down as separate loops, so 3 pulses take 2 * 3 = 6
        // loops of 0.3 s, 1.8 s in all. The even count ends at opacity 0, so the veil does not
        // vanish with a jump when it is destroyed.
        veil.Fade(0.45f, AlarmSeconds).SetLoops(2 * AlarmPulses, LoopType.Yoyo).OnComplete(veil.Node.Destroy);
    }
}
