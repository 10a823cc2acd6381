using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts the bonuses that the player set off in the running level, each by itself and not as part of a mix.</summary>
public sealed class BonusActivationDataCollector(IMatch3Module match3Module, BaseMatch3SceneSubmodule match3SceneSubmodule) : IInitializable, IDisposable
{
    public int ActivatedBombs { get; private set; }

    public int ActivatedBoomerangs { get; private set; }

    public int ActivatedVerticalRockets { get; private set; }

    public int ActivatedHorizontalRockets { get; private set; }

    public int ActivatedColorBombs { get; private set; }

    public void Initialize()
    {
        match3Module.OnSessionStart += OnSessionStart;
        match3SceneSubmodule.OnInitializeExploder += OnInitializeExploder;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= OnSessionStart;
        match3SceneSubmodule.OnInitializeExploder -= OnInitializeExploder;
    }

    private static bool IsMixed(IExploder? exploder) => exploder is BoomerangExploder { SecondChip: not null };

    private void OnSessionStart(ILevelSession session) =>
        ActivatedBombs = ActivatedBoomerangs = ActivatedVerticalRockets = ActivatedHorizontalRockets = ActivatedColorBombs = 0;

    private void OnInitializeExploder(IExploder exploder, Slot slot)
    {
        // The final blast sets them off by itself.
        if (!match3SceneSubmodule.IsProcessSwapSuccessEnabled || IsMixed(exploder) || IsMixed(exploder.ParentExploder))
            return;
        switch (exploder)
        {
            case BasePatternBombExploder pattern when !pattern.HitActivator.Reason.HasFlag(HitReason.Mix):
                CountPattern(pattern.Creator?.Match3ChipType);
                break;
            case BoomerangExploder:
                ActivatedBoomerangs++;
                break;
            case NodeBombExploderPrototype:
                ActivatedColorBombs++;
                break;
        }
    }

    private void CountPattern(int? chipType)
    {
        switch (chipType)
        {
            case 1:
                ActivatedVerticalRockets++;
                break;
            case 2:
                ActivatedHorizontalRockets++;
                break;
            case 4:
                ActivatedBombs++;
                break;
        }
    }
}
