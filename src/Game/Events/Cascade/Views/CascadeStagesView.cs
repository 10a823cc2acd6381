using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>All steps of the ladder, side by side.</summary>
public sealed class CascadeStagesView : Component
{
    private readonly List<CascadeStageElement> _stages = [];

    [Inject] private ICascade _cascade = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _stageTemplate = null!;
    [Authored] private SceneObject _container = null!;

    /// <summary>As they were with so many points.</summary>
    public void SpawnStages(int collected)
    {
        var state = _cascade.GetState();
        for (var index = 0; index < state.Steps.Count; index++)
        {
            var stage = _instantiator.Create(_stageTemplate, _container).RequireComponent<CascadeStageElement>();
            stage.Init(index, state.Steps[index], state.IsRewardUnlocked(index, collected), state.IsRewardGiven(index));
            _stages.Add(stage);
        }
    }

    public Task ShowUnlockStageAnimationAsync(int stage, CancellationToken cancellation) => _stages[stage].ShowLockedToUnlockedAnimationAsync(cancellation);

    /// <summary>What lay on the top of the ladder.</summary>
    public IReadOnlyList<ITransaction> CollectLast() => _stages[^1].Collect();

    public void ActivateWaitTapEffects()
    {
        var state = _cascade.GetState();
        for (var index = 0; index < state.GetFirstLockedStep(state.Collected); index++)
            if (!state.IsRewardGiven(index))
                _stages[index].ActivateWaitTapEffect();
    }
}
