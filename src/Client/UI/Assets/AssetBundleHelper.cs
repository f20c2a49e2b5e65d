namespace tovo.UI;

public static class AssetBundleHelper
{
    /// <summary>Yields true once the bundle is loaded, and nothing for one that never loads.</summary>
    public static Observable<bool> GetAssetFromBundleManager(string bundleName) =>
        Observable.Create<bool>(observer =>
        {
            var routine = GameManager.Instance.StartRoutine(
                GameManager.Instance.LoadAssetBundle(
                    bundleName,
                    () =>
                    {
                        observer.OnNext(true);
                        observer.OnCompleted();
                    }
                )
            );
            return Disposable.Create(routine.Stop);
        });
}
