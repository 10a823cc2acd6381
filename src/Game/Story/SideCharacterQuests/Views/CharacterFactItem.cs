using Engine.UI;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>One of somebody's stories, and the quest of the main story after which it may begin.</summary>
/// <param name="QuestId">Empty for one that nobody has written yet.</param>
public sealed record CharacterFact(int CharacterId, string QuestId, int TriggerQuestId);

/// <summary>A story in somebody's list: it can be read, played on, or waits.</summary>
public sealed class CharacterFactItem : FrameworkBehaviour<ISideCharacterQuestsViewsModule>, IDataConsumer<CharacterFact>
{
    [Inject] private IChapterController _chapters = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ISideCharacterQuestsLauncher _launcher = null!;
    [Inject] private ISideCharacterQuestsViewsModule _viewsModule = null!;

    [Authored] private Text _factText = null!;
    [Authored] private ContentFactory _factProgressContainer = null!;
    [Authored] private SceneObject _completeView = null!;
    [Authored] private SceneObject _lockView = null!;

    /// <summary>When it begins.</summary>
    [Authored] private Text _lockText = null!;
    [Authored] private Button _showStoryButton = null!;
    [Authored] private Button _playButton = null!;

    /// <summary>Below all others: it opens a story that is over, and says when one begins.</summary>
    [Authored] private Button _fullPlateButton = null!;
    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private Image _plate = null!;
    [Authored] private Color _completePlateColor = Color.White;
    [Authored] private Color _lockPlateColor = Color.White;

    /// <summary>A format with one place, for the chapter.</summary>
    [Authored] private string _completeChapterTextLocalKey = "";
    [Authored] private string _completeChapterHintLocalKey = "";
    [Authored] private string _completePrevFactTextLocalKey = "";
    [Authored] private string _completePrevFactHintLocalKey = "";
    [Authored] private string _fakeFactTextLocalKey = "";
    [Authored] private string _fakeFactHintLocalKey = "";

    private CharacterFact _fact = null!;
    private Task _reading = Task.CompletedTask;
    private bool _isCompleted;

    /// <summary>Told with the character and the quest.</summary>
    public event Action<int, string>? OnPlaySideQuest;

    /// <summary>It is being told just now.</summary>
    public bool IsActive { get; private set; }

    private bool IsLocked => !IsActive && !_isCompleted;

    public void SetData(CharacterFact data)
    {
        _fact = data;
        var quest = _launcher.LaunchedSideCharacterQuestsById.GetValueOrDefault(data.QuestId);
        _isCompleted = _saveStateProvider.SideCharacterQuestsSave.IsSideCharacterQuestCompleted(data.QuestId);
        IsActive = quest is not null && !_isCompleted;
        _completeView.SetActive(_isCompleted);
        _lockView.SetActive(IsLocked);
        _showStoryButton.SceneObject.SetActive(!IsLocked);
        _playButton.SceneObject.SetActive(IsActive);
        _plate.Color = _isCompleted ? _completePlateColor : IsLocked ? _lockPlateColor : Color.White;
        _factText.Value = IsLocked ? "" : _localization.GetText(data.QuestId);
        if (IsLocked)
            (_lockText.Value, _bubbleHint.HintText) = DescribeLock();
        _factProgressContainer.SetData<FactProgress>(quest is null ? [] : [.. quest.Story.Select((_, stage) => DescribeStage(quest, stage)), new FactProgress(0, false)]);
        _factProgressContainer.SceneObject.SetActive(quest is not null);
    }

    protected override void OnStart()
    {
        _showStoryButton.Clicked += ShowStory;
        _playButton.Clicked += Play;
        _fullPlateButton.Clicked += PressPlate;
    }

    private static FactProgress DescribeStage(ISideCharacterQuest quest, int stage) =>
        new(stage + 1, stage < quest.GetCurrentStageIndex() || quest.IsReadyForComplete());

    private (string Text, string Hint) DescribeLock()
    {
        if (_fact.QuestId.Length == 0)
            return (_localization.GetText(_fakeFactTextLocalKey), _localization.GetText(_fakeFactHintLocalKey));
        return _launcher.IsSideQuestReadyToLaunch(_fact.CharacterId, _fact.QuestId)
            ? (_localization.GetText(_completePrevFactTextLocalKey), _localization.GetText(_completePrevFactHintLocalKey))
            : (_localization.Format(_completeChapterTextLocalKey, _chapters.GetChapterNumberByQuestId(_fact.TriggerQuestId)), _localization.GetText(_completeChapterHintLocalKey));
    }

    private void PressPlate()
    {
        if (IsLocked)
            _bubbleHint.ShowBubbleHintManually();
        else if (_isCompleted)
            ShowStory();
    }

    private void ShowStory()
    {
        // Who presses twice reads it once.
        if (_reading.IsCompleted)
            (_reading = _viewsModule.ShowStoryWindow(_fact.CharacterId, _fact.QuestId, "other", DestroyToken)).Forget();
    }

    private void Play()
    {
        OnPlaySideQuest?.Invoke(_fact.CharacterId, _fact.QuestId);
        _viewsModule.SelectSideQuestToPlay(_fact.QuestId, $"side_quest_{(CharacterId)_fact.CharacterId}");
    }
}
