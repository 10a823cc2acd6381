/*
 * Holds the pauses, in seconds, that HintController puts between the goal hints it plays.
 */
namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>How long the goals' hints wait for each other.</summary>
public sealed class HintsConfig : DataAsset
{
    [Authored] private float _startHintDelay = 0;
    [Authored] private float _hintDelayBetweenLayers = 0;
    /// <summary>
    /// HudGoalHint uses it too, as the pause between two counters of one goal.
    /// </summary>
    [Authored] private float _hintDelayBetweenGoals = 0;
    [Authored] private float _hintDelayBetweenRepeats = 0;

    public float StartHintDelay => _startHintDelay;

    public float HintDelayBetweenLayers => _hintDelayBetweenLayers;

    public float HintDelayBetweenGoals => _hintDelayBetweenGoals;

    public float HintDelayBetweenRepeats => _hintDelayBetweenRepeats;
}
