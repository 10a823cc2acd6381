using System.Collections;
using Engine.Animation;
using Orvat.DeveVudodad.Characters.Impl;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>The light of one state: what it falls on has its colour, and lamps go on and off with it.</summary>
public sealed class LightData
{
    public Color Color { get; init; } = Color.White;

    public List<SceneObject> EnabledLightSources { get; init; } = [];

    public List<SceneObject> DisabledLightSources { get; init; } = [];
}

/// <summary>Lets the light of a place follow the story. It falls on people and on the pictures that are named.</summary>
public sealed class StoryObjectLightController : StoryPointObject
{
    private const float SecondsOfChange = 1.5f;

    [Authored] private Dictionary<int, LightData> _lightningStageDatas = [];
    [Authored] private BaseCharactersDataLoader? _people = null;
    [Authored] private List<SceneObject> _pictures = [];

    private Color? _shown;
    private Routine? _change;

    protected override void ShowVisualState(int stateId)
    {
        if (!_lightningStageDatas.TryGetValue(stateId, out var light))
            return;
        light.EnabledLightSources.ForEach(source => source.SetActive(true));
        light.DisabledLightSources.ForEach(source => source.SetActive(false));
        _change?.Stop();
        _change = StartRoutine(Change(_shown ?? light.Color, light.Color));
    }

    private IEnumerator Change(Color from, Color to)
    {
        for (var time = 0f; time < SecondsOfChange; time += GameTime.Delta)
        {
            Apply(Color.Lerp(from, to, time / SecondsOfChange));
            yield return null;
        }
        Apply(to);
    }

    private void Apply(Color color)
    {
        _shown = color;
        foreach (var figure in _people?.SceneObject.GetComponentsInChildren<SkeletonRenderer>() ?? [])
            figure.Color = color;
        foreach (var picture in _pictures)
            picture.RequireComponent<SpriteRenderer>().Color = color;
    }
}
