using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets a content that has lost layers grow one of them back after each move.</summary>
public sealed class ComeBackLayerAdder : BaseComeBackLogic
{
    /// <summary>Whoever is hit has no time to grow until the next move.</summary>
    [Authored] private bool _needBlockIncrementWhenDamagedInTurn = false;

    private ILayered? _layered;

    protected override bool IsComeBackAllowed => base.IsComeBackAllowed && _layered!.Layer >= 1 && _layered.Layer < _layered.GetLayerCount();

    protected override void OnWake()
    {
        base.OnWake();
        _layered = SlotContent as ILayered;
        if (_layered is null)
            Log.Error("#OnPlayerMoveLayerAdder# Unable to use OnPlayerMoveLayerAdder with not Layered content");
    }

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        if (_layered is not null)
            base.OnContentSetupByContentInfoFinished(slot, info);
    }

    protected override void OnStartHit(HitInfo hit)
    {
        if (_needBlockIncrementWhenDamagedInTurn)
            NeedComeBack = false;
    }

    protected override void OnComeBack()
    {
        _layered!.Layer++;
        _layered.OnChangeLayer(_layered.Layer);
        if (SlotContent is IDestroyable destroyable)
            destroyable.IsMarkedForDestroy = false;
    }
}
