using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;
using Orvat.HollinOfUsko.LevelsChart.Impl.Cheats;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>The plate with the number of the level that is played. Levels of side quests have none.</summary>
public sealed class PlayerStepViewComponent : FrameworkBehaviour<ILevelsChart>
{
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuestsLauncher = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject(Optional = true)] private LevelsChartCheatsPart? _levelsChartCheats = null;

    [Authored] private Text _label = null!;

    private int Step => _championsTournament.IsActive ? TournamentStep : _levelsChart.MainGameStage.CurrentValue;

    /// <summary>What the player has passed besides the main levels and those of side quests.</summary>
    private int TournamentStep
    {
        get
        {
            var save = _saveStateProvider.GetSave();
            return save.UserProfileSave.CompletedLevelsIncludeAllTournaments - _levelsChart.MainGameStage.CurrentValue
                - save.SideCharacterQuestsSave.CompletedLevelsForQuest.Values.Sum() + 2;
        }
    }

    protected override void OnStart()
    {
        var isByCheat = _levelsChartCheats is { IsStartedByCheat: true };
        _label.Value = isByCheat ? $"-{GetVisualName(_match3Module.CurrentLevelAssetName.Value ?? "")}-" : $"-{Step}-";
        SceneObject.SetActive(isByCheat || !_sideCharacterQuestsLauncher.IsQuestPlaying());
    }

    /// <summary>The number in the name of a level that a tester has chosen.</summary>
    private static string GetVisualName(string levelName) =>
        levelName.Split('_') is [_, var number, ..] && int.TryParse(number, CultureInfo.InvariantCulture, out var step) ? step.ToString(CultureInfo.InvariantCulture) : levelName;
}
