/*
 * Sets the debug time scale from a field, a slider or buttons, and keeps a separate scale for
 * scenes outside levels. Every change goes through SetTimeScale. The scale for outside levels is
 * remembered in _metaGameTimeScale and applied again at each scene load, so it outlives the visit
 * to a level.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework.Cheats;
using Orvat.Framework.Scenes;
using Orvat.Framework.TimeScale.Impl;

namespace Orvat.Framework.TimeScale.Cheats;

/// <summary>Lets time run faster or slower, everywhere or only outside levels.</summary>
public sealed class TimeScaleCheatsPart : BaseCheatsPart
{
    private const string Category = "TimeScale";

    [Inject] private TimeScaleController _timeScale = null!;
    [Inject] private ICommonMatch3Config _match3Config = null!;
    [Inject] private IScenes _scenes = null!;
    [Inject] private IMatch3Module _match3Module = null!;

    /// <summary>
    /// Null means that no such scale is chosen, and scene loads then leave the speed alone.
    /// </summary>
    private float? _metaGameTimeScale;

    public override void Initialize()
    {
        base.Initialize();
        _scenes.OnLoadSceneStart += OnLoadSceneStart;
    }

    public override void Dispose()
    {
        _scenes.OnLoadSceneStart -= OnLoadSceneStart;
        base.Dispose();
    }

    [Cheat]
    public CheatItem ChangeTimeScale() => Field<float>(Category, "Change time scale", SetTimeScale);

    /// <summary>For a look at what is over too soon.</summary>
    [Cheat]
    public CheatItem SlowMotion() => Slider(Category, "Slow motion", () => _timeScale.CurrentTimeScale, SetTimeScale);

    [CheatsGroup(Category, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetTimeScales() =>
        new[] { 0.05f, 0.1f, 0.5f, 1, 1.25f, 1.5f, 1.75f, 2, 5, 10, 100 }.Select(factor => Button("", $"{factor}", () => SetTimeScale(factor), StretchingType.Horizontal));

    /// <summary>
    /// The toggles work as a choice of one, since they compare the same stored factor; switching
    /// the active one off stores null. Choosing 1 is not the same as null, because 1 is set anew at
    /// scene loads.
    /// </summary>
    [CheatsGroup($"{Category}/Meta Game", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetMetaGameTimeScales() =>
        new[] { 1, 1.15f, 1.2f, 1.25f, 1.3f }.Select(factor => Toggle("", $"{factor}", () => _metaGameTimeScale == factor, isOn => SetMetaGameTimeScale(isOn ? factor : null)));

    private void SetTimeScale(float factor)
    {
        // Backwards no clock of the game can run.
        if (factor >= 0)
            _timeScale.SetCurrentDebugTimescale(factor);
    }

    private void SetMetaGameTimeScale(float? factor)
    {
        _metaGameTimeScale = factor;
        // During a level the choice is only stored and takes effect at the next scene load.
        if (!_match3Module.IsMatch3SceneOpened)
            SetTimeScale(factor ?? TimeScaleController.DEFAULT_TIMESCALE);
    }

    private void OnLoadSceneStart(ISceneData scene)
    {
        // With 1.2 chosen, loading the level scene sets the default scale and loading another sets
        // 1.2. That also replaces a speed set by hand, such as 10.
        if (_metaGameTimeScale is { } factor)
            SetTimeScale(scene.SceneGuid == _match3Config.Match3SceneLoadData.SceneData.SceneGuid ? TimeScaleController.DEFAULT_TIMESCALE : factor);
    }
}
