/*
 * Joins the field's slots with an effect player for the fill goal. Authored values cap the number
 * of hinted slots and set the wait before the first hint and the interval between later ones.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Shows the last slots that a fill goal still needs.</summary>
public sealed class FillGoalFieldHint : ILiveContent
{
    [Inject] private Slots _slots = null!;
    [Authored] private FillGoalHintSlotEffectPlayer _fillGoalHintSlotEffectPlayer = null!;
    [Authored] private int _maxHintedSlotsToPlay = 0;
    [Authored] private float _initialHintDelay = 0;
    [Authored] private float _hintEffectPlayingInterval = 0;

    public override void Initialize() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
