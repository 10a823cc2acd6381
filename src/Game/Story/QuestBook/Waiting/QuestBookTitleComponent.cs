using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>The quest book's title, which is another one where the story goes on at a date.</summary>
public sealed class QuestBookTitleComponent : FrameworkBehaviour<IQuestsTimersDataProvider>
{
    [Inject] private IQuestsTimersDataProvider _timersDataProvider = null!;
    [Inject] private QuestTreeModel _questTreeModel = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;

    [Authored] private Text _titleText = null!;
    [Authored, LocalizationKey] private string _defaultTitleKey = "";
    [Authored, LocalizationKey] private string _waitingTitleKey = "";

    protected override void OnStart()
    {
        var last = _saveStateProvider.QuestState.LastCompletedQuestId;
        var isWaiting = _championsTournament.IsActive && _questTreeModel.HasNode(last) && _questTreeModel.GetNext(last).Take(1).Any(_timersDataProvider.IsQuestHasTimer);
        _titleText.Value = _localization.GetText(isWaiting ? _waitingTitleKey : _defaultTitleKey);
    }
}
