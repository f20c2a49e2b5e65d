using R3;
using Zund.LocalServer.City;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Gives the research that opens so many of the lord's preset slots.</summary>
    public Play ResearchPresets(int slots)
    {
        Server.With(player => player.Get<Town>().Researches[ResearchType.EquipmentSkillPreset] = slots);
        return Wait(1);
    }

    /// <summary>From now on closes the lord's level-up modal as it opens: for scenarios that earn experience on the way.</summary>
    public Play DismissLevelUps()
    {
        var modals = UIModal.Instance;
        modals.IsModalOpen.Subscribe(isOpen =>
        {
            if (isOpen)
                modals.StartRoutine(Dismiss());
        });
        return this;

        IEnumerator Dismiss()
        {
            yield return null;
            if (GameManager.Instance.uiLayers.Modals.IsShowing<UIHeroLevelUpModal>())
                modals.HideLast();
        }
    }
}
