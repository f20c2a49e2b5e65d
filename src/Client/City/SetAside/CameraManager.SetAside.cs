/*
 * Reports the pointer as using the UI only outside drags and pans.
 */
namespace tovo.City;

// What nothing calls now.
public sealed partial class CameraManager
{
    public bool IsUsingUI() => !_isDraggingBaseItem && !_isPanningScene && IsPointerOverUIObject();

    public static bool IsPointerOverUIObject() => Pointer.IsOverUi;
}
