using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Brings people into a scene, hands them to its cut scenes, and lets them go about their day in between.</summary>
public abstract class BaseCharactersDataLoader : FrameworkBehaviour<ICharactersControlMechanism>, ICharactersDataLoader
{
    private const string Talk = "Talk";
    private const string Surprised = "Surprised";
    private const string Worried = "Worried";
    private const float TowardsPlayer = 180;
    private const float SecondsToNotice = 0.4f;
    private const float SecondsToComeBack = 0.4f;

    [Inject] private CharactersResourcesProvider _resources = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private IQuests _quests = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;

    /// <summary>Its tasks find the people through it.</summary>
    [Authored] private GraphRunner _cutScenePlayer = null!;

    private ICharacter? _speaker;
    private GameTimer? _laterTalk;
    private List<ICharacter> _away = [];

    [Inject]
    protected ICharactersControlMechanism Mechanism { get; private set; } = null!;

    protected Dictionary<CharacterId, ICharacter> Characters { get; } = [];

    public ICharacter? GetCharacterById(CharacterId id)
    {
        if (Characters.TryGetValue(id, out var found) && found.SceneObject.Exists())
            return found;
        Log.Error($"Unable to find character {id}");
        return null;
    }

    public void SetAllCharacterMovementFree()
    {
        foreach (var character in Characters.Values.Where(character => !character.IsCharacterLocked))
            character.IsFree = false;
    }

    public void SetAllCharacterDefaultAnimation()
    {
        foreach (var character in Characters.Values)
            character.Animation.ResetAnimationTriggers();
    }

    public void ResetCharactersMovementAndRotations(bool isAllCharacterRotate, IReadOnlyCollection<CharacterId> people)
    {
        foreach (var (id, character) in Characters)
        {
            if ((people.Count > 0 && !people.Contains(id)) || !character.SceneObject.Exists() || character.IsCharacterLocked)
                continue;
            if (isAllCharacterRotate)
                character.CharacterMover.RotateToPosition(TowardsPlayer);
            character.IsFree = true;
        }
    }

    public void ResetCharactersSpeed()
    {
        foreach (var character in Characters.Values.Where(character => character.SceneObject.Exists()))
            character.CharacterMover.Speed = character.CharacterMover.DefaultSpeed;
    }

    public void DressCharacters()
    {
        foreach (var (id, character) in Characters)
            character.SceneObject.GetComponent<CharacterRendererComponent>()?.SetCharacterMaterial(Mechanism.GetActiveMaterialForCharacter(id));
    }

    public string? FindMaterial(CharacterId id) =>
        Characters.TryGetValue(id, out var character) && character.SceneObject.Exists() ? character.SceneObject.GetComponent<CharacterRendererComponent>()?.Material : null;

    public void ListenTo(CharacterId? speaker, string emotion = "calm")
    {
        _laterTalk?.Dispose();
        var before = _speaker.OrNone();
        before?.Animation.ResetAnimationTriggers();
        _speaker = speaker is { } id && Characters.TryGetValue(id, out var known) && IsCalled(known) ? known : null;
        if (_speaker is null)
            return;
        var place = _speaker.SceneObject.Transform.Position;
        List<ICharacter> listeners = [.. Characters.Values.Where(listener => listener != _speaker && IsCalled(listener))];
        foreach (var listener in listeners)
            listener.CharacterMover.RotateToTarget(place, Randomness.Looks.Range(0, SecondsToNotice));
        _speaker.CharacterMover.RotateToPosition(TowardsPlayer);
        // An answer is for whoever spoke before, the first word for the nearest.
        if ((before ?? listeners.MinBy(listener => Vector3.DistanceSquared(listener.SceneObject.Transform.Position, place))) is { } addressed)
            _speaker.CharacterMover.KeepInSight(addressed.SceneObject.Transform.Position);
        Speak(_speaker, emotion);
    }

    public IReadOnlyList<Vector3> FindCalled(IEnumerable<CharacterId> people) =>
    [
        .. people.Distinct().Select(id => Characters.GetValueOrDefault(id)).OfType<ICharacter>()
            .Where(person => IsCalled(person) && person.SceneObject.IsActive)
            .Select(person => person.SceneObject.Transform.Position),
    ];

    public void SetCharacterVisibility(CharacterId id, bool isVisible) => GetCharacterById(id)?.SceneObject.SetActive(isVisible);

    public void HideAllActiveCharacters(float seconds)
    {
        _away = [.. Characters.Values.Where(character => character.IsFree)];
        Fade(false, seconds);
    }

    public void ShowAllActiveCharacters(float seconds)
    {
        Fade(true, seconds);
        _away.Clear();
    }

    /// <summary>Also after the story went on by itself; who is there already stays.</summary>
    protected abstract void Populate();

    /// <summary>None, with an error, for somebody without a figure.</summary>
    protected ICharacter? GetOrCreate(CharacterId id)
    {
        if (Characters.TryGetValue(id, out var known))
            return known;
        if (_resources.GetCharacterTemplate(id) is { } reference && _assets.GetAsset(reference) is { } template)
            return Characters[id] = _instantiator.Create(template, SceneObject).RequireComponent<ICharacter>();
        Log.Error($"{id} should be here, but nobody made a figure for them");
        return null;
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _cutScenePlayer.Blackboard.Set("CharactersDataLoader", this);
        Populate();
    }

    protected override void OnStart()
    {
        _quests.OnQuestGoalAutoCompleted += OnQuestGoalAutoCompleted;
        _cutScenes.OnCutSceneComplete += OnCutSceneComplete;
    }

    protected override void OnDestroy()
    {
        if (Container is null)
            return;
        _quests.OnQuestGoalAutoCompleted -= OnQuestGoalAutoCompleted;
        _cutScenes.OnCutSceneComplete -= OnCutSceneComplete;
    }

    /// <summary>The scene that plays has a part for them.</summary>
    private static bool IsCalled(ICharacter character) => character.SceneObject.Exists() && !character.IsFree;

    private void Fade(bool isVisible, float seconds)
    {
        foreach (var character in _away.Where(character => character.SceneObject.Exists()))
            character.SceneObject.GetComponent<CharacterRendererComponent>()?.SetCharacterVisibility(isVisible, seconds);
    }

    /// <summary>With their hands; whoever is startled has to get over that first.</summary>
    private void Speak(ICharacter speaker, string emotion)
    {
        var isWorried = emotion.EndsWith(Worried, StringComparison.OrdinalIgnoreCase) && speaker.Animation.GetLength(Worried) > 0;
        if (!emotion.EndsWith(Surprised, StringComparison.OrdinalIgnoreCase))
        {
            speaker.Animation.PlayAnimation(isWorried ? Worried : Talk);
            return;
        }
        speaker.Animation.PlayAnimation(Surprised);
        _laterTalk = GameTimer.After(speaker.Animation.GetLength(Surprised), () => TalkOn(speaker), owner: this);
    }

    private void TalkOn(ICharacter speaker)
    {
        if (speaker.SceneObject.Exists())
            speaker.Animation.PlayAnimation(Talk);
    }

    private void OnQuestGoalAutoCompleted(IQuest quest, int goalId, int stageBefore, bool isByTester)
    {
        // No scene shows what a tester leaves out.
        Mechanism.ActivateWaitingTriggers();
        Populate();
    }

    private void OnCutSceneComplete(ICutsceneData cutscene)
    {
        foreach (var character in Characters.Values)
            character.IsFree = true;
        ShowAllActiveCharacters(SecondsToComeBack);
    }
}
