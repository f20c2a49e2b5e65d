/*
 * Switches a march between its plates and its selected look, a turning circle with a menu.
 * SetSelected changes the circle, the plates and the menu together, while ShowUI can also be
 * called alone when the state changes. It checks the circle itself, so a battle that starts or
 * ends does not bring the plates back over a selected march.
 */
namespace tovo.Marches;

// What shows round the figures: the plates, or the circle and the menu of a selected march.
public sealed partial class March
{
    private const float minCircleScale = 1.8f;

    /// <summary>The circle's width to a unit of the group's radius.</summary>
    private const float originalCircleScale = 3.4f;

    private Node selectionCircleObject = null!;
    private Tween? _circleTween;

    /// <summary>Moves with the march and faces the camera.</summary>
    public Node selectionMenuRoot { get; private set; } = null!;

    public UIMarchDetailsMenu? SelectionMenuInstance { get; private set; }

    public void SetSelected(bool selected, bool force)
    {
        // Comes before ShowUI, which reads the circle's Active and would otherwise keep the plates
        // hidden after deselecting.
        selectionCircleObject.SetActive(selected);
        ShowUI(!selected);
        _circleTween?.Kill();
        ShowMenu(selected, force);
        if (!selected)
            return;
        // A radius of 0.5 would give 1.7 and is raised to 1.8; a radius of 1 gives 3.4.
        selectionCircleObject.LocalScale = new Vector3(
            Math.Max(minCircleScale, originalCircleScale * CollisionHelper.Radius)
        );
        // The killed tween may have stopped partway round, so each turn starts from the flat
        // angles again.
        selectionCircleObject.LocalEulerAngles = MapScene.FlatAngles;
        _circleTween = selectionCircleObject
            .TweenLocalRotation(MapScene.FlatAngles with { Y = 360 }, 8)
            .SetEase(Ease.Linear)
            .SetLoops(-1);
    }

    public void ShowUI(bool show)
    {
        show &= marchInited && Node.ActiveInHierarchy && !selectionCircleObject.Active;
        uiIdlePlate.Show(show && MarchState is State.Idle or State.Moving);
        uiBattlePlate.Show(show && MarchState == State.Battle);
    }

    private void ShowMenu(bool selected, bool force)
    {
        if (!selected)
        {
            SelectionMenuInstance?.Hide(force);
            // Forgotten at once, so that the next selection spawns a new menu and does not reuse
            // the one being hidden.
            SelectionMenuInstance = null;
        }
        else if (SelectionMenuInstance == null)
        {
            var menu = (SelectionMenuInstance = MapObjectReferences.Instance.marchDetailsMenu.Spawn()).Node;
            menu.SetParent(selectionMenuRoot);
            (menu.LocalPosition, menu.LocalScale, menu.LocalEulerAngles) = (Vector3.Zero, Vector3.One, Vector3.Zero);
        }
    }
}
