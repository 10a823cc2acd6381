namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Weighs the slots of the field for boomerangs.</summary>
public interface IBoomerangCalculator
{
    event Action? OnPrepareToTargets;

    void RegisterAttemptHitProvider(IAttemptHitProvider provider);
}
