/*
 * Launches side stories, keeps those in progress and records their end in the save. Triggers of
 * the main story arrive in Apply, which unlocks a character or offers a story; Offer launches it
 * or puts it on the character's waiting list. When a quest raises OnComplete, OnQuestComplete
 * saves that, tells the listeners and launches the next one waiting. Initialize rebuilds this
 * state by replaying the activated triggers, so listeners should subscribe before it runs.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <inheritdoc/>
/// <remarks>
/// The main story says who is there and which of their stories may begin. Everybody tells one at a time; the next ones wait. What was
/// launched is found again at each start from the triggers of the main story.
/// </remarks>
public sealed class SideCharacterQuestsModule(
    IAssets assets, IGameProgressData gameProgressData, ISaveStateProvider saveStateProvider, SideCharacterQuest.Factory questFactory,
    SideCharacterQuestsResourcesProvider resources) : ISideCharacterQuestsLauncherCheats, IInitializable, IDisposable
{
    private readonly Dictionary<string, ISideCharacterQuest> _launchedSideCharacterQuestsById = [];
    private readonly Dictionary<int, List<string>> _readyToLaunchQuestsByCharacter = [];
    private IDisposable? _gameProgressSubscription;

    public event Action<int>? OnCharacterBecomeActive;

    public event Action<ISideCharacterQuest>? OnSideCharacterQuestLaunched;

    public event Action<string>? OnSideCharacterQuestCompleted;

    public event Action<string>? OnSideCharacterQuestStageCompleted;

    public IReadOnlyDictionary<string, ISideCharacterQuest> LaunchedSideCharacterQuestsById => _launchedSideCharacterQuestsById;

    private ISideCharacterQuestsSave Save => saveStateProvider.SideCharacterQuestsSave;

    public void Initialize()
    {
        // Left by who closed the game during a level.
        Save.IsSideCharacterQuestPlaying = false;
        foreach (var trigger in gameProgressData.ActivatedTriggers.ToArray())
            Apply(trigger);
        // A save of another version may name a story that isn't told here. The others don't wait for it.
        foreach (var characterId in _readyToLaunchQuestsByCharacter.Keys.Where(IsIdle).ToArray())
        {
            // These characters have stories waiting but none launched: the save names one that
            // could not be started. Its id has to go first, since the save keeps the quest a
            // character has and would not take the next one.
            Save.RemoveQuestFromLaunched(characterId);
            LaunchNext(characterId);
        }
        // The last level was won, and the last picture not seen any more.
        foreach (var quest in _launchedSideCharacterQuestsById.Values.Where(quest => quest.IsReadyForComplete()).ToArray())
            quest.Complete();
        // Subscribed after the replay, so that the triggers handled above don't come a second
        // time.
        _gameProgressSubscription = gameProgressData.ActivatedTriggers.Added.Subscribe(added => Apply(added.Value));
    }

    /// <summary>
    /// The quests are dropped without being completed. The save still names them as launched, and
    /// the next Initialize finds them again.
    /// </summary>
    public void Dispose()
    {
        _gameProgressSubscription?.Dispose();
        foreach (var quest in _launchedSideCharacterQuestsById.Values)
            quest.OnComplete -= OnQuestComplete;
        _launchedSideCharacterQuestsById.Clear();
    }

    public bool TryGetPlayingQuest([NotNullWhen(true)] out ISideCharacterQuest? sideCharacterQuest)
    {
        sideCharacterQuest = _launchedSideCharacterQuestsById.Values.FirstOrDefault(quest => quest.IsPlaying);
        return sideCharacterQuest is not null;
    }

    public bool IsQuestPlaying() => TryGetPlayingQuest(out _);

    public bool IsSideQuestReadyToLaunch(int characterId, string sideQuestId) =>
        _readyToLaunchQuestsByCharacter.GetValueOrDefault(characterId)?.Contains(sideQuestId) == true;

    /// <summary>
    /// The replay of triggers comes through here as well, so OnCharacterBecomeActive is also raised
    /// for characters unlocked long ago.
    /// </summary>
    public void UnlockCharacter(int characterId)
    {
        Save.UnlockCharacter(characterId);
        Guarded.Tell(OnCharacterBecomeActive, characterId);
    }

    public void LaunchSideCharacterQuest(int characterId, string questId)
    {
        // Nothing happens if the story is already launched or completed, or if the config is
        // missing or doesn't know it. Whether the character is busy with another story is for the
        // caller to check.
        if (_launchedSideCharacterQuestsById.ContainsKey(questId) || Save.IsSideCharacterQuestCompleted(questId)
            || assets.GetAsset(resources.ConfigAssetReference)?.TryGetSideCharacterQuestData(characterId, questId, out var data) != true)
            return;
        var quest = questFactory.Create(characterId, data!);
        quest.OnStageComplete += OnQuestStageComplete;
        quest.OnComplete += OnQuestComplete;
        // Entered before the listeners are told, so that they already find the quest in
        // LaunchedSideCharacterQuestsById.
        _launchedSideCharacterQuestsById[questId] = quest;
        Save.LaunchSideCharacterQuest(characterId, questId);
        Guarded.Tell(OnSideCharacterQuestLaunched, quest);
        _readyToLaunchQuestsByCharacter.GetValueOrDefault(characterId)?.Remove(questId);
    }

    private void Apply(IProgressTrigger trigger)
    {
        switch (trigger)
        {
            case IEventProgressTriggerWithId { TriggerType: EventProgressTriggerType.UnlockCharacter } character:
                UnlockCharacter(character.TransmittedId);
                break;
            case IEventProgressTriggerWithDataProvider { TriggerType: EventProgressTriggerType.UnlockSideCharacterQuest } quest:
                Offer(quest.DataProvider.GetData<int>(), quest.DataProvider.GetData<string>() ?? "");
                break;
        }
    }

    private void Offer(int characterId, string questId)
    {
        if (Save.IsSideCharacterQuestCompleted(questId))
            return;
        // The saved id decides which story goes on, whatever the order of the triggers. If the
        // save names "b" and the triggers come as "a", "b", then "a" waits and "b" is launched.
        if (!Save.IsSideCharacterQuestLaunched(characterId) || Save.GetLaunchedSideQuestForCharacter(characterId) == questId)
        {
            LaunchSideCharacterQuest(characterId, questId);
            return;
        }
        if (!_readyToLaunchQuestsByCharacter.TryGetValue(characterId, out var waiting))
            _readyToLaunchQuestsByCharacter[characterId] = waiting = [];
        // A story offered again while it waits keeps its one place in the list.
        if (!waiting.Contains(questId))
            waiting.Add(questId);
    }

    private void OnQuestStageComplete(ISideCharacterQuest quest) => Guarded.Tell(OnSideCharacterQuestStageCompleted, quest.Id);

    private void OnQuestComplete(ISideCharacterQuest quest)
    {
        // The save and the dictionary must let go of the old quest before LaunchNext: the save
        // holds one quest for a character, and IsIdle looks in the dictionary. Listeners hear of
        // the end before the next story starts.
        Save.RemoveQuestFromLaunched(quest.CharacterId);
        Save.AddSideCharacterQuestToCompleted(quest.Id);
        quest.OnStageComplete -= OnQuestStageComplete;
        quest.OnComplete -= OnQuestComplete;
        _launchedSideCharacterQuestsById.Remove(quest.Id);
        Guarded.Tell(OnSideCharacterQuestCompleted, quest.Id);
        LaunchNext(quest.CharacterId);
    }

    /// <summary>
    /// Looks at the quests really launched, not at the save, which may name one that could not be
    /// started.
    /// </summary>
    private bool IsIdle(int characterId) => _launchedSideCharacterQuestsById.Values.All(quest => quest.CharacterId != characterId);

    /// <summary>The first that can be told.</summary>
    private void LaunchNext(int characterId)
    {
        // A copy, because LaunchSideCharacterQuest removes from the list. If "a", "b" and "c" wait
        // and the config doesn't know "a", the character stays idle, "b" is launched, and "c" goes
        // on waiting.
        foreach (var next in _readyToLaunchQuestsByCharacter.GetValueOrDefault(characterId)?.ToArray() ?? [])
            if (IsIdle(characterId))
                LaunchSideCharacterQuest(characterId, next);
    }
}
