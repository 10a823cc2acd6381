using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Tells who plays in the champions' league meanwhile which chapter comes next. Its bubble says when.</summary>
public sealed class QuestsBookWaitingQuestView : FrameworkBehaviour<IQuestsTimersDataProvider>
{
    [Inject] private IQuestsTimersDataProvider _timersDataProvider = null!;
    [Inject] private IQuestsDataController _questsDataController = null!;
    [Inject] private IChapterController _chapterController = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _chapterText = null!;

    /// <summary>A format with one place.</summary>
    [Authored, LocalizationKey] private string _chapterKey = "";
    [Authored] private BubbleHint _bubbleHint = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (!_championsTournament.IsActive)
            SceneObject.SetActive(false);
        else if (_timersDataProvider.TryGetWaitingQuestTimer(out var waiting, out var timer))
            Show(waiting, new DataProvider(timer));
        else if (_questsDataController.AvailableQuests.Count > 0)
            Show(_questsDataController.AvailableQuests.First(), new DataProvider());
        else
            SceneObject.SetActive(false);
    }

    private void Show(int questId, DataProvider bubbleData)
    {
        _chapterText.Value = string.Format(_localization.GetText(_chapterKey), _chapterController.GetChapterNumberByQuestId(questId));
        _bubbleHint.Initialize(bubbleData, false);
    }
}
