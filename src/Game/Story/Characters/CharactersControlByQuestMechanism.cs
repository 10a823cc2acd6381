using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.HollinOfUsko.Characters.Data;
using R3;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <inheritdoc cref="ICharactersControlMechanism"/>
/// <remarks>Nothing of it is saved: it follows from the triggers that the player's progress has activated.</remarks>
public sealed class CharactersControlByQuestMechanism : ICharactersControlMechanism, IDisposable
{
    private readonly List<CharacterId> _activeCharacters = [];
    private readonly HashSet<CharacterId> _hiddenCharacters = [];
    private readonly HashSet<(CharacterId, string)> _unlockedWaypointGroups = [];
    private readonly Dictionary<CharacterId, List<Props>> _props = [];
    private readonly Dictionary<CharacterId, string> _materials = [];
    private readonly List<IEventProgressTrigger> _waitingTriggers = [];
    private readonly IGameProgressData _gameProgress;
    private DisposableBag _subscriptions;
    private WayPointGroupsLimitationData _limitation = new();
    private CharacterPositionData _positions = new();
    private CharacterAnimationData _animations = new();

    public CharactersControlByQuestMechanism(IGameProgressData gameProgress)
    {
        _gameProgress = gameProgress;
        foreach (var trigger in gameProgress.ActivatedTriggers)
            Apply(trigger);
        gameProgress.ActivatedTriggers.Added.Subscribe(item => OnAdded(item.Value)).AddTo(ref _subscriptions);
        gameProgress.ActivatedTriggers.Removed.Subscribe(item => OnRemoved(item.Value)).AddTo(ref _subscriptions);
    }

    public event Action? OnWaitingTriggersActivated;

    public IReadOnlyList<CharacterId> ActiveCharacters => _activeCharacters;

    public void Dispose() => _subscriptions.Dispose();

    public bool TryGetCharacterVisibility(CharacterId id) => _activeCharacters.Contains(id) && !_hiddenCharacters.Contains(id);

    public bool IsWayPointGroupAvailable(CharacterId id, string wayPointGroup) =>
        Array.FindLast(_limitation.WayPointGroupsByCharacter, pair => pair.CharacterId == id) is { } limit
            ? limit.WayPointGroups.Contains(wayPointGroup)
            : _unlockedWaypointGroups.Contains((id, wayPointGroup));

    public CharacterBasePositionData? GetCharacterBasePositionData(CharacterId id, string playerId) =>
        Array.FindLast(_positions.CharacterPosition, position => position.CharacterId == id && position.PlayerId == playerId);

    public CharacterBaseAnimationData? GetCharacterBaseAnimationData(CharacterId id, string playerId) =>
        Array.FindLast(_animations.CharacterAnimation, animation => animation.CharacterId == id && animation.PlayerId == playerId);

    public IReadOnlyList<Props> GetActivePropsForCharacter(CharacterId id) => _props.GetValueOrDefault(id) ?? [];

    public string GetActiveMaterialForCharacter(CharacterId id) => _materials.GetValueOrDefault(id, "");

    public void ActivateWaitingTriggers()
    {
        foreach (var trigger in _waitingTriggers)
            Apply(trigger);
        _waitingTriggers.Clear();
        OnWaitingTriggersActivated?.Invoke();
    }

    public void WaitAgain(IReadOnlyCollection<IProgressTrigger> triggers)
    {
        _activeCharacters.Clear();
        _hiddenCharacters.Clear();
        _unlockedWaypointGroups.Clear();
        _props.Clear();
        _materials.Clear();
        _waitingTriggers.Clear();
        (_limitation, _positions, _animations) = (new(), new(), new());
        foreach (var trigger in _gameProgress.ActivatedTriggers)
            if (triggers.Contains(trigger))
                OnAdded(trigger);
            else
                Apply(trigger);
    }

    private void OnAdded(IProgressTrigger trigger)
    {
        if (trigger is IEventProgressTrigger
            {
                TriggerType: EventProgressTriggerType.ControllingWayPointGroups or EventProgressTriggerType.WayPointGroupsLimitation
                or EventProgressTriggerType.SetCharacterPositions or EventProgressTriggerType.ShowCharacterTrigger
                or EventProgressTriggerType.HideCharacterTrigger or EventProgressTriggerType.SetCharacterPropState
                or EventProgressTriggerType.SetCharacterMaterial
            } waiting)
            _waitingTriggers.Add(waiting);
        else
            Apply(trigger);
    }

    /// <summary>What held for one quest or goal only is over.</summary>
    private void OnRemoved(IProgressTrigger trigger)
    {
        // Nor does it begin once the scenes are over.
        _waitingTriggers.RemoveAll(waiting => waiting == trigger);
        switch (trigger)
        {
            case TriggerForSetCharacterAnimation:
                _animations = new CharacterAnimationData();
                break;
            case TriggerForWayPointGroupsLimitation:
                _limitation = new WayPointGroupsLimitationData();
                break;
        }
    }

    private void Apply(IProgressTrigger trigger)
    {
        switch (trigger)
        {
            case IEventProgressTriggerWithId withId:
                Apply(withId.TriggerType, (CharacterId)withId.TransmittedId);
                break;
            case CharacterDataTrigger withData:
                Apply(withData.DataProvider.Data[0]!);
                break;
        }
    }

    private void Apply(EventProgressTriggerType type, CharacterId id)
    {
        switch (type)
        {
            case EventProgressTriggerType.InstantiateCharacter:
                if (!_activeCharacters.Contains(id))
                    _activeCharacters.Add(id);
                _hiddenCharacters.Remove(id);
                break;
            case EventProgressTriggerType.RemoveCharacter:
                _activeCharacters.Remove(id);
                break;
            case EventProgressTriggerType.ShowCharacterTrigger or EventProgressTriggerType.ImmediateShowCharacterTrigger:
                _hiddenCharacters.Remove(id);
                break;
            case EventProgressTriggerType.HideCharacterTrigger or EventProgressTriggerType.ImmediateHideCharacterTrigger:
                _hiddenCharacters.Add(id);
                break;
        }
    }

    private void Apply(object data)
    {
        switch (data)
        {
            case WayPointGroupsControlData groups:
                _unlockedWaypointGroups.ExceptWith(GroupsOf(groups.WayPointGroupsToLock));
                _unlockedWaypointGroups.UnionWith(GroupsOf(groups.WayPointGroupsToUnlock));
                break;
            case WayPointGroupsLimitationData limitation:
                _limitation = limitation;
                break;
            case CharacterPositionData positions:
                _positions = positions;
                break;
            case CharacterAnimationData animations:
                _animations = animations;
                break;
            case CharacterPropState prop:
                if (!_props.TryGetValue(prop.CharacterId, out var carried))
                    _props[prop.CharacterId] = carried = [];
                carried.RemoveAll(known => known.PropsKey == prop.Props.PropsKey);
                if (prop.IsCarried)
                    carried.Add(prop.Props);
                break;
            case CharacterMaterial material:
                _materials[material.CharacterId] = material.Skin;
                break;
        }
    }

    private static IEnumerable<(CharacterId, string)> GroupsOf(WaypointGroupsCharacterIDPair[] pairs) =>
        pairs.SelectMany(pair => pair.WayPointGroups, (pair, group) => (pair.CharacterId, group));
}
