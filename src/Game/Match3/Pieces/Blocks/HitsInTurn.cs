using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>For obstacles that shrink with each hit: hits of one moment all count at once, but are shown one after the other.</summary>
internal sealed class HitsInTurn(BaseSlotContent owner, SlotsCover cover)
{
    private int _waitingCount;

    public bool IsAnyShown { get; private set; }

    /// <summary>Also ends when the obstacle does; then there is nothing to show any more.</summary>
    public IEnumerable<object?> WaitForTurn()
    {
        var life = owner.Life;
        _waitingCount++;
        while (life == owner.Life && IsAnyShown)
            yield return null;
        if (life != owner.Life)
            yield break;
        _waitingCount--;
        IsAnyShown = true;
    }

    public void EndTurn()
    {
        IsAnyShown = false;
        if (_waitingCount == 0)
            cover.HitOfSlots = HitInfo.Empty;
    }

    public void Forget()
    {
        _waitingCount = 0;
        EndTurn();
    }
}
