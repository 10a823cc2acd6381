using System.Collections;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>How thick the air is. Density is the opacity of the haze.</summary>
public sealed class FogStateSettings
{
    public bool Fog { get; init; }

    public Color Color { get; init; } = Color.White;

    public float Density { get; init; }

    /// <summary>Seconds of a change that is seen.</summary>
    public float Duration { get; init; }

    internal Color Tint => Color with { A = Fog ? Density : 0 };
}

/// <summary>Lets the fog of a place come and go with its states.</summary>
public sealed class StoryPointFogController : StoryPointObject
{
    [Authored] private SceneObject _haze = null!;
    [Authored] private Dictionary<int, FogStateSettings> _fogStateSettings = [];

    private Color _shown;
    private Routine? _change;

    internal static void Apply(SceneObject haze, Color color)
    {
        foreach (var picture in haze.GetComponentsInChildren<SpriteRenderer>())
            picture.Color = color;
    }

    protected override void ShowInitialVisualState(int stateId)
    {
        if (Find(stateId) is { } target)
            Apply(target.Tint);
    }

    protected override void ShowVisualState(int stateId)
    {
        if (Find(stateId) is not { } target)
            return;
        _change?.Stop();
        _change = StartRoutine(Change(target));
    }

    private FogStateSettings? Find(int stateId) =>
        stateId < 0 || _fogStateSettings.Count == 0 ? null : _fogStateSettings.TryGetValue(stateId, out var fog) ? fog : _fogStateSettings.Values.Last();

    private IEnumerator Change(FogStateSettings target)
    {
        var from = _shown;
        for (var time = GameTime.Delta; time < target.Duration; time += GameTime.Delta)
        {
            Apply(Color.Lerp(from, target.Tint, time / target.Duration));
            yield return null;
        }
        Apply(target.Tint);
    }

    private void Apply(Color color) => Apply(_haze, _shown = color);
}
