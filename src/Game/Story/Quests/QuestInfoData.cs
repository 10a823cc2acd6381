using System.Globalization;
using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Tells testers which goals they are at, and which cut scene plays.</summary>
public sealed class QuestInfoData : FrameworkBehaviour<QuestsCheatsPart>
{
    [Inject] private QuestsModule _questsModule = null!;
    [Inject] private CutScenesModule _cutScenesModule = null!;

    [Authored] private Text _text = null!;

    protected override void OnStart()
    {
        _questsModule.OnQuestStateUpdated += OnQuestStateUpdated;
        _cutScenesModule.CurrentCutscene.Subscribe(_ => Refresh()).AddTo(this);
    }

    protected override void OnDestroy() => _questsModule.OnQuestStateUpdated -= OnQuestStateUpdated;

    private void OnQuestStateUpdated(int questId) => Refresh();

    private void Refresh()
    {
        var quests = _questsModule.AvailableQuests.Select(questId => string.Create(
            CultureInfo.InvariantCulture, $"{(QuestId)questId}_Goal_{GetCurrentGoal(questId)}_(ID_{questId})"));
        _text.Value = $"Quests: [{string.Join(", ", quests)}]\nCutScene: {_cutScenesModule.CurrentCutscene.CurrentValue?.Name}";
    }

    private int GetCurrentGoal(int questId) =>
        _questsModule.GetQuest(questId)?.Goals.FirstOrDefault(goal => goal is { IsCompleted: false, IsStoryObjectGoal: false })?.Id ?? -1;
}
