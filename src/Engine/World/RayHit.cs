/*
 * Carries a node, a point and a distance as one immutable value.
 */
namespace Zund.Engine;

public readonly record struct RayHit(Node Node, Vector3 Point, float Distance);
