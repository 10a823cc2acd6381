namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Turns a part of a bubble towards the head over which that floats, wherever the bubble has slid.</summary>
public class EmojiBoneTail : Component
{
    [Authored] private CharacterBubbleHint _dialogue = null!;

    protected CharacterBubbleHint Dialogue => _dialogue;

    /// <summary>In the world of the interface.</summary>
    protected virtual Vector3 GetTargetPosition() => _dialogue.HeadPosition;

    protected sealed override void OnLateUpdate()
    {
        // A bubble that hangs below its person is mirrored.
        var way = Transform.Parent!.WorldToLocal(GetTargetPosition()) - Transform.LocalPosition;
        if (way.LengthSquared() > 1e-5f)
            Transform.LocalRotation = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * (180 / MathF.PI) - 90);
    }
}

/// <summary>Turns it towards the middle of the whole person.</summary>
public sealed class EmojiBoneHead : EmojiBoneTail
{
    protected override Vector3 GetTargetPosition() => Dialogue.PersonPosition;
}
