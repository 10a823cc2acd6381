using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <summary>Two things became one since the condition listens.</summary>
public sealed class CheckMergeCardsConditionTask : FrameworkConditionTask<IMergeModel>
{
    [Inject] private IMergeModel _mergeModel = null!;
    private bool _isComplete;

    protected override void OnEnable()
    {
        _isComplete = false;
        _mergeModel.OnCardsMerged += Complete;
    }

    protected override void OnDisable() => _mergeModel.OnCardsMerged -= Complete;

    protected override bool OnCheck() => _isComplete;

    private void Complete() => _isComplete = true;
}
