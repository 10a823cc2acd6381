using Engine.Graphs;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>Puts something of the interface in its place, which may be in something else.</summary>
public sealed class SetRecTransformToTransform : ActionTask
{
    public Vector2 Position { get; set; }

    public bool AnchorsOverride { get; set; }

    public Vector2 AnchorsMin { get; set; }

    public Vector2 AnchorsMax { get; set; }

    public bool RotationOverride { get; set; }

    /// <summary>In degrees.</summary>
    public Vector3 Rotation { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;

    public bool ChangeParent { get; set; }

    public TaskParameter<SceneObject> Parent { get; set; } = new();

    /// <summary>Whether it stays where it is seen when its parent changes.</summary>
    public bool SaveWorldPosition { get; set; }

    protected override void OnExecute()
    {
        var target = RequireAgent<RectTransform>();
        if (AnchorsOverride)
            (target.AnchorMax, target.AnchorMin) = (AnchorsMax, AnchorsMin);
        if (RotationOverride)
            target.LocalRotation = Rotation;
        target.AnchoredPosition = Position;
        target.LocalScale = Scale;
        if (ChangeParent)
            target.SceneObject.SetParent(Parent.Get(Blackboard), SaveWorldPosition ? ParentMode.KeepWorld : ParentMode.KeepLocal);
        EndAction();
    }
}
