using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The level has one of the numbers. Levels of side characters count as none.</summary>
public class LastWonLevelMatcherConditionTask : FrameworkConditionTask<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    private bool _isSideCharacterQuestPlaying;

    public List<int> LevelNumbers { get; set; } = [];

    protected override void OnInit()
    {
        base.OnInit();
        _isSideCharacterQuestPlaying = _saveStateProvider.SideCharacterQuestsSave.IsSideCharacterQuestPlaying;
    }

    protected override bool OnCheck() =>
        !_isSideCharacterQuestPlaying && LevelNumbers.Contains(LevelDataFromNameProvider.GetLevelNumber(_match3Module.CurrentLevelId, -1));
}
