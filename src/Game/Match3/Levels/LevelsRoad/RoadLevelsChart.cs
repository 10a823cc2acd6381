/*
 * Serves the levels of the config in order, by a stage that is one above the count of passed
 * levels. After Initialize each change of that count goes through OnLevelPassed to the stage, the
 * match-3 module and the save. There is just one row of levels, so pool ids are ignored.
 */
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>Gives one level after the other. Who has passed them all begins again with the first.</summary>
public sealed class RoadLevelsChart(
    LevelsRoadConfig config, IGameProgressData gameProgressData, IMatch3Module match3Module, ISaveStateProvider saveStateProvider)
    : ILevelsChart, IInitializable, IDisposable
{
    private readonly ReactiveProperty<int> _mainGameStage = new(gameProgressData.PassedLevels.CurrentValue + 1);
    private IDisposable? _subscription;

    public ReadOnlyReactiveProperty<int> MainGameStage => _mainGameStage;

    /// <summary>
    /// Subscribing calls OnLevelPassed at once with the current count, so the module and the save
    /// are up to date from here on.
    /// </summary>
    public void Initialize() => _subscription = gameProgressData.PassedLevels.Subscribe(OnLevelPassed);

    public void Dispose() => _subscription?.Dispose();

    public TextAsset? GetCurrentLevelAssetFromMain() => GetLevel(_mainGameStage.Value);

    public TextAsset? GetCurrentLevelAsset(string poolId) => GetCurrentLevelAssetFromMain();

    /// <summary>
    /// At least one level is given even when the goal is complete: with 40 levels and 43 passed,
    /// that is stage 44.
    /// </summary>
    public List<TextAsset>? LoadGoalNotCompletedLevelsTextAssets(IGoal? goal) =>
        goal is null ? null : [.. Enumerable.Range(_mainGameStage.Value, Math.Max(1, goal.NumberOfStages - goal.CurrentStage)).Select(GetLevel).OfType<TextAsset>()];

    public List<TextAsset>? LoadSideCharacterQuestNotCompletedLevelsTextAssets(ISideCharacterQuest? sideCharacterQuest) => null;

    public bool IsPoolLevel(TextAsset levelAsset) => config.Levels.Contains(levelAsset);

    public void SetLastCompletedLevelNumForPool(string poolId, int levelNum)
    {
    }

    /// <summary>
    /// Stages count from 1 and indexes from 0: with 40 levels, stage 44 gives index 3. The check
    /// for an empty list prevents a division by zero.
    /// </summary>
    private TextAsset? GetLevel(int stage) => config.Levels.Count == 0 ? null : config.Levels[(stage - 1) % config.Levels.Count];

    private void OnLevelPassed(int passedLevels)
    {
        var stage = passedLevels + 1;
        _mainGameStage.Value = stage;
        match3Module.MainLevelProgress = stage;
        saveStateProvider.GameProgressSave.CurrentGameStage = stage;
    }
}
