using Newtonsoft.Json;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.Framework.Assets;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Reads the extra moves after failed attempts from content.</summary>
public sealed class ExtraMovesByFailsModule : IExtraMovesModule, IInitializable, IDisposable
{
    private readonly ILevelsChart _levelsChart;
    private readonly ExtraMovesConfig _extraMovesConfig;
    private IDisposable? _gameStageSubscription;
    private bool _isEnabled;

    public ExtraMovesByFailsModule(ExtraMovesByFailsResourcesData resourcesData, IAssets assets, ILevelsChart levelsChart)
    {
        _levelsChart = levelsChart;
        var file = assets.GetAsset(resourcesData.ExtraMovesConfigJsonReference);
        _extraMovesConfig = file is null ? new() : JsonConvert.DeserializeObject<ExtraMovesConfig>(file.Text) ?? new();
    }

    public void Initialize()
    {
        if (_extraMovesConfig.IsExtraMovesLogicEnabled)
            _gameStageSubscription = _levelsChart.MainGameStage.Subscribe(OnGameStageChange);
    }

    public void Dispose() => _gameStageSubscription?.Dispose();

    public int GetExtraMovesByFailsCount(int failsCount) => _isEnabled
        ? _extraMovesConfig.ExtraMovesByLevelFailsData.FindLast(data => failsCount >= data.FailsCount)?.ExtraMovesCount ?? 0
        : 0;

    /// <summary>Once the moves are given, they stay.</summary>
    private void OnGameStageChange(int stage) => _isEnabled |= stage >= _extraMovesConfig.StartedLevel;
}
