/*
 * Sends skill points to the server and asks it for resets. The public methods supply only the
 * request and, for added points, a way to find the leader; the private AddSkillPoints and
 * ResetSkillPoints do the asking. When added points are refused, the leader is looked up again,
 * and TakeBack undoes the points if the local levels still hold them. A reset changes no levels
 * here: it only runs the caller's callback once accepted.
 */
namespace tovo.Core;

// The skill tree spends points on the client first. Success changes nothing here: the leader's push follows.
public partial class GameManager
{
    /// <summary>
    /// Sent as the item id by ResetArenaSkillPointsFree, which has no item object to take one from.
    /// </summary>
    private const string FreeArenaSkillResetItem = "132";

    /// <summary>The server has refused some skill points, and the leader has them back.</summary>
    public static Signal SkillPointsTakenBack { get; } = new();

    /// <param name="skillPoints">The points added, by skill id.</param>
    public void AddHeroSkillPoints(JsonObject skillPoints, GameType type) =>
        AddSkillPoints(
            response => m_RequestManager.AddSkillPoints(skillPoints, response, type),
            skillPoints,
            () => Game.Instance.HeroHandler.HeroOf(type)
        );

    public void AddCommanderSkillPoints(JsonObject skillPoints, uint commanderId) =>
        AddSkillPoints(
            response => m_RequestManager.AddCommanderSkillPoints(skillPoints, commanderId, response),
            skillPoints,
            () => Game.Instance.CommandersHandler.GetCommander(commanderId)
        );

    public void ResetSkillPoints(ItemResetHeroSkills item, GameType gameType, Action? OnSucces)
    {
        // Hidden before the request goes out, so that a refusal message shown later is not closed
        // along with the rest.
        UIModal.Instance.HideAll();
        ResetSkillPoints(
            response => m_RequestManager.UseItemResetHeroSkillPoints(response, item.Id, gameType),
            OnSucces
        );
    }

    public void ResetSkillPoints(ItemCommanderResetSkills item, uint commanderId, Action? OnSucces)
    {
        UIModal.Instance.HideAll();
        ResetSkillPoints(
            response => m_RequestManager.UseItemResetCommanderSkillPoints(response, item.Id, commanderId),
            OnSucces
        );
    }

    public void ResetArenaSkillPointsFree(Action? OnSucces) =>
        ResetSkillPoints(
            response =>
                m_RequestManager.UseItemResetHeroSkillPoints(response, FreeArenaSkillResetItem, GameType.BattleRoyale),
            OnSucces
        );

    /// <summary>
    /// Takes a function instead of a leader because the lookup runs twice, on sending and on
    /// refusal, and may find another leader or none the second time.
    /// </summary>
    private void AddSkillPoints(Func<Response, IEnumerator> request, JsonObject skillPoints, Func<Leader?> findLeader)
    {
        // Holds the dictionary itself, not a copy. SkillAllocation.SetServerLevels puts in a new
        // one, so the == below, which compares references, tells whether levels have come from the
        // server since. Copying it here would make that test fail each time.
        var editedLevels = findLeader()?.SkillsCurrentLevel;
        Server.Ask(
            this,
            request,
            accepted: _ => AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.useHeroSkillPoints),
            refused: refusal =>
            {
                UIGeneralModal.InformTerms("AddSkillPointsFailedTitle", refusal.ReasonOr("AddSkillPointsFailedText"));
                // A push with skills that came in between has dropped the points already.
                if (findLeader() is { } leader && (leader.SkillsCurrentLevel == editedLevels || leader.KeptLocalLevels))
                    TakeBack(leader, skillPoints);
            }
        );
    }

    /// <summary>
    /// Undoes the points skill by skill: for 2 points in skill 5 and 1 in skill 11, it removes two
    /// and credits 2, then removes one and credits 1. Entries of zero or less are skipped.
    /// </summary>
    private static void TakeBack(Leader leader, JsonObject skillPoints)
    {
        foreach (var (skillId, points) in skillPoints.ToIntMap().Where(entry => entry.Value > 0))
        {
            for (var point = 0; point < points; point++)
                leader.RemovePointFromSkill(skillId);
            leader.SetAvailableSkillPoints(leader.AvailableSkillPoints + points);
        }
        // Fires once, after the last skill is restored, so listeners never read a half-restored
        // leader.
        SkillPointsTakenBack.Fire();
    }

    // The loader keeps a second reset from spending a second item.
    private void ResetSkillPoints(Func<Response, IEnumerator> request, Action? onSuccess) =>
        Server.Ask(
            this,
            request,
            accepted: _ => onSuccess?.Invoke(),
            refused: refusal =>
                UIGeneralModal.InformTerms(
                    "ResetSkillPointsFailedTitle",
                    refusal.ReasonOr("ResetSkillPointsFailedText")
                ),
            loader: true
        );
}
