/*
 * Brings together the slots, the asset service, an authored hint object and wave settings to mark
 * slots for a list of fill goals. It derives from IEffect directly and not from SlotEffectPlayer,
 * so it has its own delays, direction and options. A change to those in SlotEffectPlayer does not
 * reach it, and the two have to be kept alike by hand where they should behave alike.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Marks the slots that fill goals still need.</summary>
public sealed class FillGoalHintSlotEffectPlayer : IEffect
{
    [Inject] private Slots _slots = null!;
    [Inject] private IAssets _assets = null!;
    [Authored] private AssetReference<SceneObject> _slotHintEffect = null!;
    [Authored] private float _delayBeforeStartFirstWaveInSecond = 0.2f;
    [Authored] private float _delayBeforeStartNextWaveInSecond = 0.2f;
    [Authored] private WaveOptions _waveOptions = default;
    [Authored] private WaveDirection _waveDirection = default;

    public override void Initialize() => throw new NotImplementedException();

    public override void Launch() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    public void SetGoals(List<FillGoal> goals) => throw new NotImplementedException();

    public bool IsSlotContainsFillGoalsItems(Slot slot) => throw new NotImplementedException();

    protected override void Complete() => throw new NotImplementedException();
}
