namespace tovo.Tutorial;

/// <summary>Sends one of its three events, and never finishes.</summary>
public sealed class OnBoardingCheckIfHasTroops : StateAction
{
    public const string MonsterAttackedKey = "OnboardingMonsterAttacked";

    public string? GoToNextStep { get; init; }

    /// <summary>Too few troops, but a training runs.</summary>
    public string? GoToFreeStep { get; init; }
    public string? SkipTrainingSteps { get; init; }
    public int troopTier { get; init; }
    public int troopType { get; init; }

    /// <summary>It takes more than these to skip.</summary>
    public int troopsNeeded { get; init; }

    public static int GetTroopsFromJson(JsonNode? troops, int tier, int type) =>
        troops.GetValue($"{tier}").Int($"{type}");

    protected override void OnEnter()
    {
        var count = GetTroopsFromJson(Game.Instance.UserTroops.Value, troopTier, troopType);
        if (count > troopsNeeded || Preferences.Has(MonsterAttackedKey))
            Send(SkipTrainingSteps);
        else
            Send(Game.Instance.TrainTimer != null ? GoToFreeStep : GoToNextStep);
    }
}
