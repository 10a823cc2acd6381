/*
 * Adds an order to the hits on a chip giver, so that its layers are seen to change one by one.
 * StartHit makes a hit without the Cannon reason wait until no other hit and no layer sync is
 * running, while cannon hits may overlap. During an overlap ShowLostLayer only notes that the view
 * is behind, and the last hit to end starts a routine that brings it up to date. Changes of Life
 * tell hits from before a kill that they no longer count.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Throws berries, which a goal of their own asks for.</summary>
/// <remarks>Hits wait for each other, so that each is seen. Only those of a cannon come together, and the picture follows once they are over.</remarks>
public sealed class UskoPhysalisBush : ChipGiver
{
    [Inject] private PhysalisSystem _physalisSystem = null!;
    [Inject] private IFieldActivity _fieldActivity = null!;
    private int _activeStartHitCount;
    private bool _needsViewLayerSyncAfterHitBatch;
    private Routine? _layerSync;

    public override void Initialize()
    {
        base.Initialize();
        _physalisSystem.Add(this);
    }

    public override IEnumerator StartHit(HitInfo hit, Slot slot, bool isForceDestroyHit)
    {
        var life = Life;
        if (ShouldSerializeStartHit(hit))
            yield return WaitForTurn(life);
        // Life changed during the wait, so this hit was meant for an earlier life and is dropped.
        if (life != Life)
            yield break;
        _activeStartHitCount++;
        try
        {
            yield return base.StartHit(hit, slot, isForceDestroyHit);
        }
        finally
        {
            // OnKill has already set the counter to 0, so a hit left over from before must not
            // lower it again.
            if (life == Life)
                EndHit();
        }
    }

    protected override void TryScatterChips() => _physalisSystem.TryScatterChipsFrom(this);

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        // StartHit has counted this hit already, so 1 means that it is alone. Among overlapping
        // cannon hits only a lone one plays the first stage.
        if (ShouldSerializeStartHit(hit) || _activeStartHitCount < 2)
            base.PlayHitFirstStage(hit, slot);
    }

    protected override void ShowLostLayer(int lostLayer)
    {
        // The throw just before may have turned the bush off, and then the turned-off view stays.
        if (!IsTurnedOn)
            return;
        // A layer that did not fall means the count wrapped. With 3 hits to spread, a lost layer
        // of 1 meets a Layer of 3, while an ordinary hit goes from 3 to 2.
        if (Layer >= lostLayer)
        {
            View.ApplyLayerWrapVisual(lostLayer, Layer);
            // The wrap already shows the present layer, so earlier skipped changes need no sync.
            _needsViewLayerSyncAfterHitBatch = false;
        }
        else if (_activeStartHitCount < 2)
        {
            OnChangeLayer(Layer);
        }
        else
        {
            _needsViewLayerSyncAfterHitBatch = true;
        }
    }

    protected override void OnKill()
    {
        base.OnKill();
        _physalisSystem.Remove(this);
        _layerSync?.Stop();
        _layerSync = null;
        _activeStartHitCount = 0;
        _needsViewLayerSyncAfterHitBatch = false;
    }

    /// <summary>
    /// True for each hit whose reason lacks the Cannon flag, even if other flags are set.
    /// </summary>
    private static bool ShouldSerializeStartHit(HitInfo hit) => (hit.Reason & HitReason.Cannon) == 0;

    /// <summary>A hit that waits keeps the level from being judged before its berries fly.</summary>
    private IEnumerator WaitForTurn(int life)
    {
        var waiting = new object();
        _fieldActivity.Add(waiting);
        try
        {
            // Waiting for the sync as well keeps a new hit from changing the layer while the view
            // still catches up.
            while (life == Life && (_activeStartHitCount > 0 || _layerSync is { IsDone: false }))
                yield return null;
        }
        finally
        {
            _fieldActivity.Remove(waiting);
        }
    }

    private void EndHit()
    {
        _activeStartHitCount--;
        // Only the last hit of an overlap goes on, and only if some layer change was skipped on
        // the way.
        if (_activeStartHitCount > 0 || !IsTurnedOn || !_needsViewLayerSyncAfterHitBatch)
            return;
        _layerSync?.Stop();
        _layerSync = StartRoutine(SyncViewLayerAfterHitBatch());
    }

    private IEnumerator SyncViewLayerAfterHitBatch()
    {
        // Lets the hit animation finish first. The bush may be turned off meanwhile, so that is
        // checked again afterwards.
        while (View.IsAnimationPlayed(AnimationType.OnHitAnimation))
            yield return null;
        _needsViewLayerSyncAfterHitBatch = false;
        if (IsTurnedOn)
            View.ApplyLayerWrapVisual(0, Layer);
    }
}
