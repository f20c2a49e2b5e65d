/*
 * Shows one entry of the march panel and takes the player to it. Init stores the attached object,
 * and Refresh works out the march type, badge and commander from that object's runtime type. A
 * click hands the item to the panel while a march is being started; otherwise GoToObject selects
 * the march on the map or moves the camera to a position. A march that is not visible yet is
 * selected by a routine that waits for it to appear.
 */
namespace tovo.UI;

/// <summary>A row of the march panel: one thing that is out, or the offer of a new march.</summary>
public sealed partial class MarchPanelItem : ResourceLoaderHelper
{
    /// <summary>
    /// The number of frames that SelectOnceVisible tries before it gives up without a message.
    /// </summary>
    private const int maxFramestoWait = 40;

    /// <summary>
    /// 0 means no commander, and the big icon is shown in place of a portrait.
    /// </summary>
    private uint _commanderId;

    /// <summary>A march, gathering, army, rally or reinforcement; null for the new-march item.</summary>
    public object? attachedRss { get; private set; }
    public March.Type MarchType { get; private set; }

    /// <summary>
    /// Looked up on first use and kept from then on.
    /// </summary>
    private MarchPanelWindowScript Parent => field ??= Node.GetInParents<MarchPanelWindowScript>()!;

    private static GameManager Manager => GameManager.Instance;

    public void Init(object? rss)
    {
        attachedRss = rss;
        Refresh();
    }

    /// <summary>
    /// Call it again when the attached object has changed, since the type, badge and commander are
    /// copies taken here. The type has to be set before the big icon and the node's name, which are
    /// chosen by it.
    /// </summary>
    public void Refresh()
    {
        validMarchContainer.SetActive(attachedRss != null);
        noMarchContainer.SetActive(attachedRss == null);
        (MarchType, var (icon, colour), _commanderId) = attachedRss switch
        {
            PlayerMarchCacheResource march => (
                march.MarchType,
                MarchKind.Of(march.MarchType).Badge,
                march.IsScoutTypeMarch ? 0 : march.CommanderID
            ),
            PlayerGatheringCacheResource gathering => (
                March.Type.Gather,
                (iconGathering, GatheringColor),
                gathering.CommanderID
            ),
            PlayerArmyCacheResource army => (March.Type.Attack, (iconAttackOngoing, AttackingColor), army.CommanderID),
            Rally rally => (
                March.Type.Rally,
                MarchKind.Of(March.Type.Rally).Badge,
                rally.Members.GetValueOrDefault((uint)Game.Instance.User.Id)?.CommanderID ?? 0
            ),
            ActiveReinforcement guard => (
                March.Type.Reinforce,
                MarchKind.Of(March.Type.Reinforce).Badge,
                guard.CommanderID
            ),
            _ => (March.Type.None, MarchKind.Of(March.Type.None).Badge, 0u),
        };
        (smallIconImage.SpriteName, smallIconBackgroundImage.Color) = (icon, colour);
        bigIconImage.SpriteName = MarchType.IsScouting() ? iconScout : iconArmy;
        Node.Name = attachedRss == null ? "New March" : $"{MarchType} Row";
        SetupCommander();
    }

    /// <summary>
    /// The offer of a new march counts 0, as do a gathering and an army without troop data.
    /// </summary>
    public int GetMarchTroopCount() =>
        attachedRss switch
        {
            PlayerMarchCacheResource march => march.TrData.totalTroopsCount.Value,
            PlayerGatheringCacheResource gathering => gathering.TrData?.totalTroopsCount.Value ?? 0,
            PlayerArmyCacheResource army => army.TrData?.totalTroopsCount.Value ?? 0,
            Rally rally => (int)rally.TroopsRallied,
            ActiveReinforcement guard => (int)guard.Troops,
            _ => 0,
        };

    public void OnClick()
    {
        if (Parent.StartMarchStateEnabled)
            Parent.OnSelectMarchItem(this, force: false);
        else
            GoToObject();
    }

    private static March? OnMap(ulong id) => MarchManager.HasInstance ? MarchManager.Instance.GetMarchById(id) : null;

    private static bool SelectIfVisible(ulong id)
    {
        // The manager can know a march whose tiles are still loading, or whose node is switched
        // off along with a parent. Neither can be followed, and an unknown ID fails the same test.
        if (OnMap(id) is not { VisibleOnMap: true, Node.ActiveInHierarchy: true } march)
            return false;
        MarchManager.Instance.OnMarchObjectClicked(march, followMarch: true);
        return true;
    }

    private static IEnumerator SelectOnceVisible(ulong id)
    {
        // Waits before each try, the first included, so that the camera's move and the map's
        // loading have a frame to take effect.
        for (var frame = 0; frame < maxFramestoWait; frame++)
        {
            yield return Wait.EndOfFrame;
            if (SelectIfVisible(id))
                yield break;
        }
    }

    private void SetupCommander()
    {
        bigIconImage.SetActive(_commanderId == 0);
        marchWithCommanderContainer.SetActive(_commanderId != 0);
        if (_commanderId != 0)
            commanderIconImage.Sprite = GetObject<Sprite>(MarchPortraits.Of(_commanderId));
    }

    private void GoToObject()
    {
        // A march that is being followed would hold the camera.
        Manager.LastSelectedMarch = null;
        // The order of the cases matters, and the new-march item, with nothing attached, matches
        // none of them.
        switch (attachedRss)
        {
            case PlayerMarchCacheResource march:
                Locate(march.MarchID);
                break;
            case PlayerGatheringCacheResource gathering:
                Manager.GoToMapGridPosition(gathering.GridPosition);
                break;
            // The guard does work of its own: if the army's march is visible it is selected there,
            // the case then fails, and no later case takes an army. The camera jumps only when
            // that selection did not succeed.
            case PlayerArmyCacheResource army when !SelectIfVisible(army.ID):
                Manager.GoToMapGridPosition(army.GridPosition);
                break;
            // An own rally leads to its march if one is under way. Without one it falls to the
            // next case, which shows the rally's target, as for other players' rallies.
            case Rally { IsOwn: true }
                when Manager.PlayerMarchesInfo.FirstOrDefault(march => march.MarchType == March.Type.Rally) is { } head:
                Locate(head.MarchID);
                break;
            case Rally { Target: { } target }:
                Manager.GoToMapGridPosition(target.Coordinates);
                break;
            case ActiveReinforcement:
                Parent.OpenPlayerMarchesWindow();
                break;
        }
    }

    private void Locate(ulong id)
    {
        if (SelectIfVisible(id))
            return;
        // A march that is not visible can still have a known position. The camera goes there
        // first, because the figures appear only once the tiles they need are loaded, and the
        // routine then selects the march. Without a position the player is told that it was not
        // found.
        if (OwnMarches.PositionOf(id) is { } position)
        {
            Manager.GoToMapGridPosition(position);
            StartRoutine(SelectOnceVisible(id));
        }
        else
            UINotification.Instance.ShowFailure("MarchNotFoundError", "ActionNotCompleted");
    }
}
