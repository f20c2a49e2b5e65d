namespace Zund.Engine;

// Left-handed, y up. Matrices take row vectors, as System.Numerics does.
public sealed partial class Node
{
    private Vector3 _localPosition;
    private Vector3 _localScale = Vector3.One;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3? _localEuler;
    private Matrix4x4 _world;
    private bool _worldIsStale = true;

    /// <summary>Grows whenever the node or a parent has moved since <see cref="WorldMatrix"/> was last read.</summary>
    public int TransformVersion { get; private set; }

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set => Change(ref _localPosition, value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set => Change(ref _localScale, value);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localEuler = null;
            Change(ref _localRotation, value);
        }
    }

    /// <summary>Degrees, applied z, x, y. Reads back as it was set.</summary>
    public Vector3 LocalEulerAngles
    {
        get => _localEuler ?? Rotations.ToEuler(_localRotation);
        set
        {
            LocalRotation = Rotations.Euler(value);
            _localEuler = value;
        }
    }

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent?.WorldToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _localRotation : Parent.Rotation * _localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 EulerAngles
    {
        get => Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.Euler(value);
    }

    /// <summary>The scales of the node and its parents multiplied; exact unless a rotated parent scales unevenly.</summary>
    public Vector3 WorldScale => Parent == null ? _localScale : Parent.WorldScale * _localScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Matrix4x4 LocalMatrix
    {
        get
        {
            var turn = _localRotation.IsIdentity ? Matrix4x4.Identity : Matrix4x4.CreateFromQuaternion(_localRotation);
            return Matrix4x4.Create(
                turn.X * _localScale.X,
                turn.Y * _localScale.Y,
                turn.Z * _localScale.Z,
                new Vector4(_localPosition, 1)
            );
        }
    }

    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (_worldIsStale)
            {
                _world = Parent == null ? LocalMatrix : LocalMatrix * Parent.WorldMatrix;
                _worldIsStale = false;
            }
            return _world;
        }
    }

    public Vector3 LocalToWorld(Vector3 point) => Vector3.Transform(point, WorldMatrix);

    /// <summary>Zero when the node is scaled to nothing.</summary>
    public Vector3 WorldToLocal(Vector3 point) =>
        Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>Turns the node's forward axis towards a point.</summary>
    public void LookAt(Vector3 target) => Rotation = Rotations.Look(target - Position, Vector3.UnitY);

    private void SetWorldMatrix(Matrix4x4 world)
    {
        if (Parent != null && Matrix4x4.Invert(Parent.WorldMatrix, out var inverse))
            world *= inverse;
        LocalPosition = world.Translation;
        if (Matrix4x4.Decompose(world, out var scale, out var rotation, out _))
            (LocalScale, LocalRotation) = (scale, rotation);
    }

    private void Change<T>(ref T field, T value)
        where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        InvalidateTransform();
    }

    // A stale node has only stale children, so the walk can stop at the first one.
    private void InvalidateTransform()
    {
        if (_worldIsStale)
            return;
        _worldIsStale = true;
        TransformVersion++;
        foreach (var child in _children)
            child.InvalidateTransform();
    }
}
