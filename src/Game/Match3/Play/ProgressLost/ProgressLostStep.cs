namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>When the player is warned of a loss: at the first wish to leave the level or at the second.</summary>
public enum ProgressLostStep
{
    Step2 = 1,
    Step3 = 2,
}
