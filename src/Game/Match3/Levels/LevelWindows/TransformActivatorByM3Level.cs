using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Shows one of several objects: the next one with each level.</summary>
public sealed class TransformActivatorByM3Level : FrameworkBehaviour<IMatch3Module>
{
    private const int UnknownLevel = -1;

    [Inject] private IMatch3Module _match3Module = null!;

    [Authored] private List<SceneObject> _transforms = [];

    private IDisposable? _subscription;

    protected override void OnEnable() => _subscription = _match3Module.CurrentLevelAssetName.Subscribe(Show);

    protected override void OnDisable() => _subscription?.Dispose();

    private void Show(string? levelName)
    {
        if (_transforms.Count == 0)
            return;
        var level = levelName is null ? 0 : LevelDataFromNameProvider.GetLevelNumber(levelName, UnknownLevel);
        var position = level % _transforms.Count;
        var chosen = position == 0 ? _transforms.Count - 1 : position - 1;
        for (var i = 0; i < _transforms.Count; i++)
            _transforms[i].SetActive(i == chosen);
    }
}
