using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.GameProgress;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Knows what the player has learned about the people of the story, and what of it they have read.</summary>
/// <remarks>Only what was read is saved. The rest follows from the goals that are completed.</remarks>
public sealed class CharactersFactsController(
    ISaveStateProvider saveStateProvider, CharactersFactsConfig config, ILocalization localization, IGameProgressData gameProgressData,
    ICharactersControlMechanism inhabitants) : IInitializable, IDisposable
{
    /// <summary>Parts by character, in the order in which they became known.</summary>
    private readonly Dictionary<int, List<int>> _characterFactsById = [];

    private IDisposable? _gameProgressDisposable;

    public event Action? OnNewFactsCountChanged;

    public int LastUpdatedCharacterId => SavePart.LastUpdatedCharacterId;

    public IReadOnlyCollection<int> UnlockedCharactersIds => _characterFactsById.Keys;

    public int KnownFactsCount => _characterFactsById.Values.Sum(facts => facts.Count);

    public int WatchedFactsCount => SavePart.GetTotalWatchedFacts();

    private IQuestsAggregatorStateSavePart SavePart => saveStateProvider.QuestsAggregatorStateSavePart;

    public void Initialize()
    {
        _gameProgressDisposable = gameProgressData.ActivatedTriggers.Added.Subscribe(added => OnTriggerActivated(added.Value));
        foreach (var trigger in gameProgressData.ActivatedTriggers)
            OnTriggerActivated(trigger);
        if (_characterFactsById.Count > 0)
            AddFactsAvailableFromStart();
    }

    public void Dispose() => _gameProgressDisposable?.Dispose();

    public bool IsCharacterUnlocked(int characterId) => _characterFactsById.ContainsKey(characterId);

    public IReadOnlyCollection<int> GetCharacterKnownFacts(int characterId) => _characterFactsById.GetValueOrDefault(characterId) ?? [];

    public IReadOnlyList<int> GetWatchedFactsByCharacterId(int characterId) =>
        IsCharacterUnlocked(characterId) ? SavePart.GetCharacterWatchedFacts(characterId) : [];

    public IReadOnlyList<int> GetNewFactsByCharacterId(int characterId) =>
        [.. GetCharacterKnownFacts(characterId).Except(GetWatchedFactsByCharacterId(characterId))];

    public bool IsNewFactForCharacterExist(int characterId) => GetNewFactsByCharacterId(characterId).Count > 0;

    /// <summary>How many sentences the player hasn't read yet.</summary>
    public int GetAllNewFactsAmount() => UnlockedCharactersIds.Sum(characterId => config.GetCharacterFactsDataById(characterId) is { } data
        ? GetNewFactsByCharacterId(characterId).Sum(part => data.GetCharacterFactsPartWithIndex(part)?.CharacterFactsKeys.Count ?? 0)
        : 0);

    public bool IsNewFactsExist() => WatchedFactsCount < KnownFactsCount;

    /// <summary>The player has read all that is known about somebody.</summary>
    public void MoveNewFactsToKnown(int characterId)
    {
        SavePart.AddWatchedFacts(characterId, GetCharacterKnownFacts(characterId));
        OnNewFactsCountChanged?.Invoke();
    }

    public CharacterInfo? GetCharacterInfo(int characterId)
    {
        if (config.GetCharacterFactsDataById(characterId) is not { } data)
            return null;
        var info = new CharacterInfo();
        if (IsCharacterUnlocked(characterId))
            info.SetUnlockedCharacterData(
                localization.GetText(data.CharacterName), localization.GetText(data.CharacterFullName.Length > 0 ? data.CharacterFullName : data.CharacterName),
                data.GetCharacterIcon(inhabitants.GetActiveMaterialForCharacter((CharacterId)characterId)),
                GetTexts(data, GetWatchedFactsByCharacterId(characterId)), GetTexts(data, GetNewFactsByCharacterId(characterId)));
        else
            info.SetLockedCharacterData(data.LockedCharacterIcon);
        return info;
    }

    private List<string> GetTexts(CharacterFactsData data, IEnumerable<int> parts) =>
    [
        .. parts.SelectMany(part => data.GetCharacterFactsPartWithIndex(part)?.CharacterFactsKeys ?? []).Select(localization.GetText),
    ];

    private void OnTriggerActivated(IProgressTrigger trigger)
    {
        if (trigger is IEventProgressTriggerWithId { TriggerType: EventProgressTriggerType.UnlockNewCharacterFacts } unlock)
            AddFactToCharacter(unlock.TransmittedId);
    }

    private void AddFactToCharacter(int characterId)
    {
        if (config.GetCharacterFactsDataById(characterId) is not { } data)
            return;
        var next = GetCharacterKnownFacts(characterId).DefaultIfEmpty(-1).Max() + 1;
        if (data.GetCharacterFactsPartWithIndex(next) is not null)
        {
            AddCharacterFact(characterId, next);
            SavePart.LastUpdatedCharacterId = characterId;
        }
        OnNewFactsCountChanged?.Invoke();
    }

    private void AddFactsAvailableFromStart()
    {
        foreach (var data in config.CharacterFactsDatas)
            foreach (var (part, facts) in data.CharacterFactsParts.Index())
                if (facts.IsAvailableFromStart)
                {
                    AddCharacterFact(data.CharacterId, part);
                    SavePart.LastUpdatedCharacterId = data.CharacterId;
                }
    }

    private void AddCharacterFact(int characterId, int part)
    {
        if (!_characterFactsById.TryGetValue(characterId, out var facts))
            _characterFactsById.Add(characterId, facts = []);
        if (!facts.Contains(part))
            facts.Add(part);
    }
}
