namespace tovo.UI;

/// <summary>Gives a button a sound of its own.</summary>
public sealed class ButtonSound(ButtonSound.Type soundType) : ButtonBehaviour
{
    public enum Type
    {
        None,
        Tap,
        AttackMarch,
        BuildingPlacement,
        CompleteAction,
        Notification,
        Reward,
        TaskCompletion,
        Scouting,
        SkillPoint,
        Speedup,
        StartBuilding,
        StoreAccess,
        TroopTraining,
        Mail,
        GatherMarch,
        OngoingAttack,
    }

    protected override bool IsAction => false;

    public override void OnClick() => Sound(SoundManager.Instance)?.Invoke();

    private Action? Sound(SoundManager sounds) =>
        soundType switch
        {
            Type.Tap => sounds.PlayTapSound,
            Type.AttackMarch => sounds.PlayAttackMarchSound,
            Type.BuildingPlacement or Type.StartBuilding => sounds.PlayStartBuildingSound,
            Type.CompleteAction => sounds.PlayCompleteActionSound,
            Type.Notification => sounds.PlayNotificationSound,
            Type.Reward => sounds.PlayRewardSound,
            Type.TaskCompletion => sounds.PlayTaskCompletionSound,
            Type.Scouting => sounds.PlayScoutingSound,
            Type.SkillPoint => sounds.PlaySkillPointSound,
            Type.Speedup => sounds.PlaySpeedupSound,
            Type.StoreAccess => sounds.PlayStoreAccessSound,
            Type.TroopTraining => sounds.PlayTroopsTrainingSound,
            Type.Mail => sounds.PlayMailSound,
            Type.GatherMarch => sounds.PlayGatherMarchSound,
            Type.OngoingAttack => sounds.PlayOngoingAttackSound,
            _ => null,
        };
}
