namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The speed and the start of its object's animation.</summary>
public sealed class AnimationSpeed : Component
{
    [Authored] private float speed = 1;
    [Authored] private float offset = 0;
    [Authored] private bool realTimeScale = false;

    protected override void OnStart() => throw new NotImplementedException();

    protected override void OnUpdate() => throw new NotImplementedException();
}
