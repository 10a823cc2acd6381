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
}

/// <summary>Lets the fog of a place come and go with its states.</summary>
public sealed class StoryPointFogController : StoryPointObject
{
    [Authored] private SceneObject _haze = null!;
    [Authored] private Dictionary<int, FogStateSettings> _fogStateSettings = [];

    private Color _shown;
    private Routine? _change;

    protected override void ShowInitialVisualState(int stateId)
    {
        if (Find(stateId) is { } target)
            Apply(ColorOf(target));
    }

    protected override void ShowVisualState(int stateId)
    {
        if (Find(stateId) is not { } target)
            return;
        _change?.Stop();
        _change = StartRoutine(Change(target));
    }

    private static Color ColorOf(FogStateSettings fog) => fog.Color with { A = fog.Fog ? fog.Density : 0 };

    private FogStateSettings? Find(int stateId) =>
        stateId < 0 || _fogStateSettings.Count == 0 ? null : _fogStateSettings.TryGetValue(stateId, out var fog) ? fog : _fogStateSettings.Values.Last();

    private IEnumerator Change(FogStateSettings target)
    {
        var from = _shown;
        for (var time = GameTime.Delta; time < target.Duration; time += GameTime.Delta)
        {
            Apply(Color.Lerp(from, ColorOf(target), time / target.Duration));
            yield return null;
        }
        Apply(ColorOf(target));
    }

    private void Apply(Color color)
    {
        _shown = color;
        foreach (var picture in _haze.GetComponentsInChildren<SpriteRenderer>())
            picture.Color = color;
    }
}
