using R3;

namespace Zund.Harness;

public sealed partial class Play
{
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
