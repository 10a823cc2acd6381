/*
 * Connects a cactus to CactusSystem: it joins on Initialize, leaves on kill, and leaves the
 * decision whether and how much to throw to that system.
 */
namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Throws chips of the colour in which it blooms.</summary>
public sealed class UskoCactus : ChipGiver
{
    [Inject] private CactusSystem _cactusSystem = null!;

    public override void Initialize()
    {
        base.Initialize();
        _cactusSystem.Add(this);
    }

    protected override void TryScatterChips() => _cactusSystem.TryScatterChipsFrom(this);

    protected override void OnKill()
    {
        base.OnKill();
        _cactusSystem.Remove(this);
    }
}
