using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Whether the player has yet to have a lesson.</summary>
public sealed class IsLessonNew : FrameworkConditionTask<CutScenesModule>
{
    [Inject] private CutScenesModule _cutScenesModule = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSaves = null!;

    public Graph Lesson { get; set; } = null!;

    /// <summary>What the save remembers once the lesson could be read. Without it, a lesson counts when it begins.</summary>
    public string Words { get; set; } = "";

    protected override bool OnCheck() =>
        !_cutScenesModule.IsTutorialBlocked && !_cutScenesSaves.WasCutSceneShown(Words.Length > 0 ? Words : Lesson.Name);
}

/// <summary>Gives a lesson in the middle of a level, and lasts until it is over.</summary>
public sealed class GiveLesson : FrameworkActionTask<ICutScenes>
{
    [Inject] private ICutScenes _cutScenes = null!;

    public Graph Lesson { get; set; } = null!;

    protected override void OnExecute() => _cutScenes.StartCutscene(new CutsceneDataStruct { Cutscene = Lesson, NeedLeaveHud = true }, () => EndAction());
}

/// <summary>Hands a booster to the player, or takes it back.</summary>
public sealed class SetBoosterUnlockState : FrameworkActionTask<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;

    public TaskParameter<int> BoosterId { get; set; } = new();

    public TaskParameter<bool> IsUnlocked { get; set; } = new();

    /// <summary>Whether its first use costs nothing.</summary>
    public bool IsFree { get; set; }

    protected override void OnExecute()
    {
        var boosterId = BoosterId.Get(Blackboard);
        if (IsFree)
            _match3Module.GiveBoosterOnce(boosterId);
        _match3Module.SetBoosterUnlockState(boosterId, IsUnlocked.Get(Blackboard));
        EndAction();
    }
}

/// <summary>The player aims no booster any more. A lesson could cover what it would be thrown at.</summary>
public sealed class PutBoosterBack : FrameworkActionTask<BaseMatch3SceneSubmodule>
{
    [Inject] private BaseMatch3SceneSubmodule _match3Scene = null!;

    protected override void OnExecute()
    {
        _match3Scene.DeactivateAllBoosterButtons();
        EndAction();
    }
}

/// <summary>Never says this to the player again.</summary>
public sealed class RememberWords : FrameworkActionTask<ICutScenes>
{
    [Inject] private ICutScenesSavesPart _cutScenesSaves = null!;

    public TaskParameter<string> Words { get; set; } = new();

    protected override void OnExecute()
    {
        _cutScenesSaves.AddCutSceneToShown(Words.Get(Blackboard)!);
        EndAction();
    }
}

/// <summary>Whether the level's lesson has to come another time.</summary>
public sealed class SetLessonUnread : FrameworkActionTask<CurrentMechanicTutorial>
{
    [Inject] private CurrentMechanicTutorial _currentTutorial = null!;

    public bool IsUnread { get; set; } = true;

    protected override void OnExecute()
    {
        _currentTutorial.IsUnread = IsUnread;
        EndAction();
    }
}
