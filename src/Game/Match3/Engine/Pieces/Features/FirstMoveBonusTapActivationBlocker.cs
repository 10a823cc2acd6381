using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Keeps the bonus of its slot from being tapped before the first swap.</summary>
public sealed class FirstMoveBonusTapActivationBlocker : BaseSlotModifier, IPostFieldInitialization
{
    private IBomb? _blockedTapActivationBomb;

    public void PostFieldInitialize()
    {
        if (ParentSlot?.Chip is not IBomb { IsExplodedOnTapBonusActivation: true } bomb)
            return;
        bomb.IsExplodedOnTapBonusActivation = false;
        _blockedTapActivationBomb = bomb;
        Match3SceneSubmodule.OnSwapSuccess += OnSwapSuccess;
    }

    protected override void OnKill()
    {
        Match3SceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
        _blockedTapActivationBomb = null;
        base.OnKill();
    }

    private void OnSwapSuccess(Slot first, Slot second)
    {
        Match3SceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
        if (_blockedTapActivationBomb.OrNone() is { } bomb)
            bomb.IsExplodedOnTapBonusActivation = true;
        _blockedTapActivationBomb = null;
    }
}
