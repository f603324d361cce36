using System.Numerics;

namespace Gloamfield.Engine.Skeletons;

/// <summary>How each bone stands against its place in the drawing.</summary>
internal sealed class Pose
{
    private readonly Rig _rig;
    private readonly Joint[] _joints;

    private struct Joint
    {
        public float Turn; // degrees, clockwise
        public Vector2 Move; // pixels of the drawing
        public Vector2 Scale;
    }

    public Pose(Rig rig)
    {
        _rig = rig;
        _joints = new Joint[rig.Bones.Length];
        Reset();
    }

    public void Reset() => Array.Fill(_joints, new Joint { Scale = Vector2.One });

    public void CopyFrom(Pose other) => other._joints.CopyTo(_joints, 0);

    /// <summary>Puts a clip's rows in place of how those bones stood.</summary>
    public void Apply(ClipPlan clip, float time)
    {
        foreach (var motion in clip.Motions)
        {
            _joints[motion.Bone] = new Joint
            {
                Turn = motion.Turn?.At(time).X ?? 0,
                Move = motion.Move?.At(time) ?? Vector2.Zero,
                Scale = motion.Scale?.At(time) ?? Vector2.One,
            };
        }
    }

    /// <summary>Goes back towards another pose by a share.</summary>
    public void MixWith(Pose other, float share)
    {
        for (var i = 0; i < _joints.Length; i++)
        {
            ref var joint = ref _joints[i];
            ref var before = ref other._joints[i];
            joint.Turn += (before.Turn - joint.Turn) * share;
            joint.Move += (before.Move - joint.Move) * share;
            joint.Scale += (before.Scale - joint.Scale) * share;
        }
    }

    /// <summary>Finds where all bones are, each by the one that carries it.</summary>
    /// <param name="world">Where the skeleton stands.</param>
    public void Place(in Matrix3x2 world, Span<Matrix3x2> places)
    {
        foreach (var i in _rig.ParentsFirst)
        {
            var bone = _rig.Bones[i];
            ref var joint = ref _joints[i];
            var offset = new Vector2(joint.Move.X, -joint.Move.Y) / _rig.Unit;
            if (bone.Parent >= 0)
                offset += bone.Joint - _rig.Bones[bone.Parent].Joint;
            var (sin, cos) = MathF.SinCos(joint.Turn * (-MathF.PI / 180));
            var scale = joint.Scale;
            var local = new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, offset.X, offset.Y);
            places[i] = local * (bone.Parent < 0 ? world : places[bone.Parent]);
        }
    }
}
