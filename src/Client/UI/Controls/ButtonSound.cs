/*
 * Maps a sound type to a SoundManager method and plays it when the button is clicked. ScaleButton
 * asks Replaces at the moment of pressing and, if that is true, leaves out its tap; OnClick then
 * plays the chosen sound. Both go through Applies, so a condition is evaluated at the press and
 * again at the click.
 */
namespace tovo.UI;

/// <summary>Gives a button's clicks a sound of their own in place of the tap, always or while a condition holds.</summary>
public sealed class ButtonSound(ButtonSound.Type soundType, Func<bool>? condition = null) : ButtonBehaviour
{
    public enum Type
    {
        /// <summary>
        /// Silences the button: Replaces still holds back the tap, while Sound yields null and
        /// nothing is played.
        /// </summary>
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

    /// <summary>
    /// Without a condition the call gives null, which is not false and so counts as true.
    /// </summary>
    private bool Applies => condition?.Invoke() != false;

    public static bool Replaces(Button button) => button.Get<ButtonSound>() is { Applies: true };

    public override void OnClick()
    {
        if (Applies)
            Sound(SoundManager.Instance)?.Invoke();
    }

    /// <summary>
    /// Hands back the method without calling it; null makes the Invoke in OnClick do nothing.
    /// </summary>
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
