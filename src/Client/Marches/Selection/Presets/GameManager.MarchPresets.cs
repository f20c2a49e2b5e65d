/*
 * Saves and resets march presets through the server. Both methods hide the open dialogs first and
 * change the local MarchPresets in the accepted callback, so a refusal leaves the stored preset as
 * it was.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Stores the preset, and closes its editor, once the server has taken it.</summary>
    public void SaveMarchPreset(
        string presetType,
        string presetName,
        int presetSlot,
        JsonObject marchPreset,
        bool lordActive
    )
    {
        // The copy is needed because a JSON node can have one parent only, and marchPreset itself
        // still goes into the request.
        JsonObject preset = new() { ["troops"] = marchPreset.DeepClone() };
        // Without the lord the "hero" key is left out, not set to 0.
        if (lordActive)
            preset["hero"] = 1;
        UIModal.Instance.HideAll();
        Server.Ask(
            this,
            response =>
                m_RequestManager.SaveMarchPreset(response, presetType, presetName, presetSlot, marchPreset, lordActive),
            accepted: _ =>
            {
                Game.Instance.MarchPresets[presetSlot] = new JsonObject
                {
                    ["type"] = presetType,
                    ["name"] = presetName,
                    ["slot"] = presetSlot,
                    ["preset"] = preset,
                };
                UIWindow.CheckAndHideWindow(uiWindows.marchTroopSelector);
            },
            refused: refusal => ExplainMarchRefusal(refusal),
            loader: true
        );
    }

    /// <summary>
    /// The window closes from the answered callback here, whereas saving closes it from accepted
    /// and so keeps the player's choice open after a refusal.
    /// </summary>
    public void ResetMarchPreset(ItemResetMarchPreset itemResetMarchPreset, int slotIndex)
    {
        UIModal.Instance.HideAll();
        Server.Ask(
            this,
            response => m_RequestManager.UsePresetItem(response, itemResetMarchPreset.Id, slotIndex),
            accepted: _ => Game.Instance.MarchPresets.Remove(slotIndex),
            refused: refusal => ExplainMarchRefusal(refusal),
            answered: _ => UIWindow.CheckAndHideWindow(uiWindows.marchTroopSelector),
            loader: true
        );
    }
}
