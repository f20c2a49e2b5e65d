/*
 * Offers spawn and despawn callbacks that do nothing unless implemented.
 */
namespace Zund.Engine;

public interface IPooled
{
    void OnSpawned() { }

    void OnDespawned() { }
}
