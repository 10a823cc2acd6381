using Orvat.Framework;

namespace Orvat.HollinOfUsko.Perks.Impl;

/// <summary>Gives with the scene what was achieved but not given, in place of with the next start.</summary>
public sealed class PerksInitializer : FrameworkBehaviour<PerksModule>
{
    [Inject] private PerksModule _perks = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null)
            _perks.InitializePerks();
    }
}
