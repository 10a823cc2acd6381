using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Has a cut scene played as soon as a piece of that name turns on, once in the level. It ends at once and goes on listening.</summary>
public sealed class SubscribeCutsceneToMechanicTurnOn : FrameworkActionTask<Match3SceneSubmodule>
{
    [Inject] private Match3SceneSubmodule _match3Scene = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    private string? _mechanicName;

    public Graph Cutscene { get; set; } = null!;

    public TaskParameter<string> MechanicName { get; set; } = new();

    protected override void OnExecute()
    {
        // Another level may have begun in the same scene.
        Forget();
        _mechanicName = MechanicName.Get(Blackboard) ?? "";
        _match3Scene.OnContentTurnOn += OnContentTurnOn;
        _match3Module.OnSessionEnd += Forget;
        EndAction();
    }

    /// <summary>The scene may go while a level is still played.</summary>
    protected override void OnGraphEnd()
    {
        if (_mechanicName is not null)
            Forget();
    }

    private void OnContentTurnOn(BaseSlotContent content)
    {
        if (content.SceneObject.Name != _mechanicName)
            return;
        Forget();
        _cutScenes.StartCutscene(new CutsceneDataStruct { Cutscene = Cutscene, NeedLeaveHud = true });
    }

    private void Forget()
    {
        _match3Scene.OnContentTurnOn -= OnContentTurnOn;
        _match3Module.OnSessionEnd -= Forget;
    }
}
