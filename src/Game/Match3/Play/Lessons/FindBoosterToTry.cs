using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Looks for a booster that the player has not been shown yet and would help, and for a cell to use it on.</summary>
public sealed class FindBoosterToTry : LessonConditionTask
{
    [Inject] private LevelPanels _panels = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSaves = null!;

    public BoosterTutorialsConfig Boosters { get; set; } = null!;

    public TaskParameter<int> BoosterId { get; set; } = new();

    public TaskParameter<SceneObject> Button { get; set; } = new();

    /// <summary>The key of what is said about the booster.</summary>
    public TaskParameter<string> Words { get; set; } = new();

    /// <summary>The key of what is said once the player has taken it.</summary>
    public TaskParameter<string> AimWords { get; set; } = new();

    /// <summary>The chip that is to be hit.</summary>
    public TaskParameter<SceneObject> Target { get; set; } = new();

    /// <summary>Whose cells light up.</summary>
    public TaskParameter<Int2[]> Scene { get; set; } = new();

    protected override bool OnCheck()
    {
        var booster = Boosters.Boosters.FirstOrDefault(booster =>
            CurrentTutorial.Level is { } level && booster.Levels.Contains(level) && !_cutScenesSaves.WasCutSceneShown(booster.LocalizationKey));
        if (booster is null
            || _panels.BoosterPanel?.Instance?.GetComponentsInChildren<BaseImpactNode>().Find(node => node.BoosterId == booster.BoosterId) is not { } node
            || BoosterAim.Find(Slots, booster.Reach, FindWantedColors()) is not { } aim)
            return false;
        BoosterId.Set(Blackboard, booster.BoosterId);
        Button.Set(Blackboard, node.SceneObject);
        Words.Set(Blackboard, booster.LocalizationKey);
        AimWords.Set(Blackboard, booster.AimLocalizationKey);
        Target.Set(Blackboard, aim.Slot.Chip!.SceneObject);
        Scene.Set(Blackboard, aim.Scene);
        return true;
    }
}
