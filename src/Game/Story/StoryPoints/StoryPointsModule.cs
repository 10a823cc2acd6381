using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <inheritdoc/>
/// <remarks>
/// All of it follows from the activated triggers. What changes during play keeps its former state beside the new one, so that its scene can
/// still show the change when it is opened.
/// </remarks>
public sealed class StoryPointsModule(IGameProgressData gameProgressData) : IStoryPointsModule, IInitializable, IDisposable
{
    private const int NotWaiting = -1;

    private readonly Dictionary<int, IMusicData> _currentMusicDataBySO = [];
    private readonly Dictionary<(int StoryPointId, int ObjectId), int> _objectStates = [];
    private readonly Dictionary<(int StoryPointId, int ObjectId), int> _formerObjectStates = [];
    private readonly Dictionary<int, string> _characterAnimations = [];
    private readonly Dictionary<int, string> _formerCharacterAnimations = [];
    private IDisposable? _gameProgressDisposable;

    /// <summary>Told with the story point, the object and its new state.</summary>
    public event Action<int, int, int>? OnStoryObjectStateChanged;

    /// <summary>Told with the character and the name of the animation.</summary>
    public event Action<int, string>? OnCharacterAnimationStateChanged;

    public IReadOnlyDictionary<int, IMusicData> CurrentMusicDataBySO => _currentMusicDataBySO;

    public M3MusicData? CurrentM3MusicData { get; private set; }

    public void Initialize()
    {
        _gameProgressDisposable = gameProgressData.ActivatedTriggers.Added.Subscribe(added => Apply(added.Value, isAddedAtStart: false));
        foreach (var trigger in gameProgressData.ActivatedTriggers.ToArray())
            Apply(trigger, isAddedAtStart: true);
    }

    public void Dispose() => _gameProgressDisposable?.Dispose();

    /// <summary>0 before anything changed it.</summary>
    public int GetObjectStateId(int storyPointId, int objectId) => _objectStates.GetValueOrDefault((storyPointId, objectId));

    public void SetObjectStateId(int storyPointId, int objectId, int stateId)
    {
        _objectStates[(storyPointId, objectId)] = stateId;
        RemoveObjectFromWaitingToUpdate(storyPointId, objectId);
        OnStoryObjectStateChanged?.Invoke(storyPointId, objectId, stateId);
    }

    /// <summary>The state before a change that was not shown yet; -1 if there is none.</summary>
    public int GetWaitingToUpdateObjectStateId(int storyPointId, int objectId) =>
        _formerObjectStates.GetValueOrDefault((storyPointId, objectId), NotWaiting);

    public void RemoveObjectFromWaitingToUpdate(int storyPointId, int objectId) => _formerObjectStates.Remove((storyPointId, objectId));

    /// <summary>Changes that nobody will show have happened already.</summary>
    public void ForgetFormerStates()
    {
        _formerObjectStates.Clear();
        _formerCharacterAnimations.Clear();
    }

    /// <summary>Empty before anything changed it.</summary>
    public string GetCharacterAnimationStateId(int characterId) => _characterAnimations.GetValueOrDefault(characterId, "");

    public void SetCharacterAnimationStateId(int characterId, string stateId)
    {
        _characterAnimations[characterId] = stateId;
        RemoveCharacterAnimationStateFromWaitingToUpdate(characterId);
        OnCharacterAnimationStateChanged?.Invoke(characterId, stateId);
    }

    public bool TryGetWaitingForUpdateCharacterAnimationState(int characterId, out string stateId)
    {
        var isWaiting = _formerCharacterAnimations.TryGetValue(characterId, out var former);
        stateId = former ?? "";
        return isWaiting;
    }

    public void RemoveCharacterAnimationStateFromWaitingToUpdate(int characterId) => _formerCharacterAnimations.Remove(characterId);

    private void Apply(IProgressTrigger trigger, bool isAddedAtStart)
    {
        if (trigger is not IEventProgressTriggerWithDataProvider { DataProvider: var data } withData)
            return;
        switch (withData.TriggerType)
        {
            case EventProgressTriggerType.SetMusic when trigger is SetMusicTrigger music && data.GetData<IMusicData>() is { } musicData:
                _currentMusicDataBySO[music.StoryPointId] = musicData;
                break;
            case EventProgressTriggerType.SetM3Music:
                CurrentM3MusicData = data.GetData<M3MusicData>();
                break;
            case EventProgressTriggerType.StoryPointProgress:
                Apply(data.GetData<List<SetStoryObjectStateActionData>>(), isAddedAtStart);
                break;
            case EventProgressTriggerType.SetStoryPointCharacterAnimation:
                Apply(data.GetData<StoryPointAnimationByCharacterId>(), isAddedAtStart);
                break;
        }
    }

    private void Apply(List<SetStoryObjectStateActionData>? actions, bool isAddedAtStart)
    {
        if (actions is null or [])
        {
            Log.Error("ActionDatas is null or empty.");
            return;
        }
        foreach (var action in actions)
        {
            var (storyPointId, objectId) = (action.StoryObjectData.StoryPointId, action.StoryObjectData.ObjectId);
            var former = GetObjectStateId(storyPointId, objectId);
            SetObjectStateId(storyPointId, objectId, action.StateId);
            if (!isAddedAtStart)
                _formerObjectStates[(storyPointId, objectId)] = former;
        }
    }

    private void Apply(StoryPointAnimationByCharacterId animation, bool isAddedAtStart)
    {
        var former = GetCharacterAnimationStateId(animation.CharacterId);
        SetCharacterAnimationStateId(animation.CharacterId, animation.AnimationState);
        if (!isAddedAtStart)
            _formerCharacterAnimations[animation.CharacterId] = former;
    }
}
