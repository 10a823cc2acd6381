using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Leads from the city into the league.</summary>
public sealed class TournamentStoryObject : FrameworkBehaviour<ChampionsTournament>, IGoalQuestGiver, IPointerClick
{
    [Inject] private ChampionsTournament _championsTournament = null!;
    [Inject] private LeagueLobby _lobby = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;

    /// <summary>Stands as soon as the scene that puts it up has been told.</summary>
    [Authored] private SceneObject? _tent = null;

    private IGoal? _goal;

    public QuestGiverType QuestGiverType { get; private set; }

    public int Id { get; private set; }

    public SceneObject GiverObject => SceneObject;

    public IQuestGiverBubbleController? QuestGiverBubbleController => GetComponent<IGoalQuestGiverBubbleController>();

    public bool IsTaskExist() => _goal is not null;

    public void Init(IGoal? goal, QuestGiverType type, int id, string from)
    {
        (_goal, QuestGiverType, Id) = (goal, type, id);
        GetComponent<IGoalQuestGiverBubbleController>()?.SetGoal(goal);
    }

    protected override void OnStart()
    {
        if (_storyPointEvents.Any(IsStart) || _storyPointEvents.AnyInQueue(IsStart))
            _tent?.SetActive(false);

        static bool IsStart(IStoryPointEvent waiting) => waiting is ShowTournamentCutsceneStoryPointEvent;
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (_championsTournament.HasStarted)
            ShowGoalStartPoint(null, null);
    }

    public void ShowGoalStartPoint(string? from, Action? onComplete)
    {
        if (_cutScenes.IsPlaying || _storyPointEvents.HasStoryTheSay)
            return;
        _lobby.LoadChampionsTournamentScene(LeagueLobby.DEFAULT_FROM_PARAMETR_FOR_CHAMPIONS_TOURNAMENT_LEVEL_START, false);
        onComplete?.Invoke();
    }
}
