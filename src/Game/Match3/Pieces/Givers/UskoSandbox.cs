/*
 * Counts hits on a block that cannot be destroyed by them, and asks the shared
 * FloorScatterersSystem to throw floors each time the count runs out. Initialize registers the
 * sandbox there and OnKill takes it out again. Once it is turned off, hits no longer lower the
 * layer and the view gets no more layer changes.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Never breaks. After so many hits it throws floors over the field, until their goal has enough of them.</summary>
public sealed class UskoSandbox : Match3Block, IFloorScattererContent, IImmortalHitTarget
{
    [Inject] private FloorScatterersSystem<UskoSandbox> _scatterersSystem = null!;
    [Authored] private ScatterFloorsParameters _scatterFloorsParameters = new();
    [Authored] private int _hitsToSpread = 1;

    public bool NeedHit => IsTurnedOn;

    public override bool CanGetDamageByHits => IsTurnedOn;

    public ScatterFloorsParameters ScatterFloorsParameters => _scatterFloorsParameters;

    public override void Initialize()
    {
        base.Initialize();
        _scatterersSystem.AddScatterer(this);
    }

    public override void OnSetup(Slot slot)
    {
        // Set before the base setup, so that it already finds the full number of hits.
        Layer = _hitsToSpread;
        base.OnSetup(slot);
    }

    public override void OnChangeLayer(int layer)
    {
        if (IsTurnedOn)
            View.OnChangeLayer(layer);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        if (IsTurnedOn)
            yield return base.StartGlitting(onComplete);
        else
            onComplete?.Invoke();
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        if (IsTurnedOn)
            base.PlayHitFirstStage(hit, slot);
    }

    protected override IEnumerator ApplyHit(HitInfo hit, Slot slot, double startHitTime, bool isForceDestroyHit)
    {
        // Lowers the layer at the call itself, before the returned routine is stepped. The hit is
        // then finished as an empty one in either state.
        if (IsTurnedOn)
            DecrementLayer();
        return ApplyEmptyHit(hit, startHitTime);
    }

    protected override void OnKill()
    {
        base.OnKill();
        _scatterersSystem.RemoveScatterer(this);
    }

    private void DecrementLayer()
    {
        SoundModule.PlaySound(_layerDownSound);
        Layer--;
        if (Layer < 1)
        {
            // Refilled before the throw, so the scatterer system meets a sandbox with its full
            // count. With _hitsToSpread 2 the layer goes 2, 1 and back to 2, throwing on the
            // second hit.
            Layer = _hitsToSpread;
            _scatterersSystem.TryScatterFloorFromScatterer(this, _scatterFloorsParameters);
        }
        // If the sandbox was turned off during the throw, this call changes nothing in the view.
        OnChangeLayer(Layer);
    }
}
