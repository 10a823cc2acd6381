using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A hint that newcomers do not wait long for.</summary>
public class UskoHint : Hint
{
    [Inject(Optional = true)] private ILevelsChart? _levelsChartModule = null;

    protected override float GlowDelay
    {
        get
        {
            var delays = HintSettingsConfig.DelaysForLevel;
            if (delays.Count == 0)
                return base.GlowDelay;
            return _levelsChartModule is null ? 0 : delays[Math.Clamp(_levelsChartModule.MainGameStage.CurrentValue - 1, 0, delays.Count - 1)];
        }
    }
}
