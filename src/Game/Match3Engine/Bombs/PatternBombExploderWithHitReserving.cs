namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Reserves its hits before the first of them falls.</summary>
public class PatternBombExploderWithHitReserving : BasePatternBombExploder
{
    protected override void OnKill() => throw new NotImplementedException();

    protected override void PrepareSlotsForDamage() => throw new NotImplementedException();

    protected virtual void TryReserveHitsForTemplate() => throw new NotImplementedException();
}
