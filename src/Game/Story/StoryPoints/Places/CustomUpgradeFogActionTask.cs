using Engine.Animation;
using Engine.Graphs;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Changes the light over a scene for as long as a cut scene wants it, such as from day to dusk. Acts on the haze.</summary>
public sealed class CustomUpgradeFogActionTask : ActionTask
{
    public FogStateSettings StartStateFog { get; init; } = new();

    public FogStateSettings EndStateFog { get; init; } = new();

    public float Duration { get; init; } = 1;

    /// <summary>If false, the next tasks run meanwhile.</summary>
    public bool WaitActionFinish { get; init; } = true;

    protected override void OnExecute()
    {
        var haze = Agent ?? throw new InvalidOperationException($"There is no haze '{On}'");
        var share = 0f;
        Show(0);
        new FloatTween(() => share, Show, 1, Duration) { Target = haze }.Play();
        if (!WaitActionFinish)
            EndAction();

        void Show(float value)
        {
            share = value;
            StoryPointFogController.Apply(haze, Color.Lerp(StartStateFog.Tint, EndStateFog.Tint, value));
        }
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= Duration)
            EndAction();
    }
}
