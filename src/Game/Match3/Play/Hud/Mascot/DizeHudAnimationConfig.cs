namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What the figure beside the goals plays in each mood, and when. Clips are names of its skeleton; seconds unless said otherwise.</summary>
public sealed class DizeHudAnimationConfig : DataAsset
{
    [Authored] public string IdleToWorry { get; private set; } = "";

    /// <summary>Without one she is calm at once.</summary>
    [Authored] public string WorryToIdle { get; private set; } = "";

    [Authored] public string IdleToHappy { get; private set; } = "";

    /// <summary>For players who skip the final blast.</summary>
    [Authored] public string IdleToHappyShort { get; private set; } = "";

    [Authored] public string HappyIn { get; private set; } = "";

    [Authored] public string WorryToHappyShort { get; private set; } = "";

    [Authored] public string HappyLoop { get; private set; } = "";

    [Authored] public string HappyOut { get; private set; } = "";

    [Authored] public string Sad { get; private set; } = "";

    [Authored] public string IdleBreathLoop { get; private set; } = "";

    [Authored] public string IdleBlink { get; private set; } = "";

    [Authored] public string IdleSmileLoop { get; private set; } = "";

    [Authored] public string IdleLookLoop { get; private set; } = "";

    [Authored] public string WorryShortLoop { get; private set; } = "";

    [Authored] public string WorryBlink { get; private set; } = "";

    [Authored] public string WorryLoop { get; private set; } = "";

    /// <summary>She worries from so many moves on.</summary>
    [Authored] public int WorryMovesThreshold { get; private set; } = 5;

    [Authored] public float BlinkInterval { get; private set; } = 5;

    [Authored] public float SmileIntervalMin { get; private set; } = 6;

    [Authored] public float SmileIntervalMax { get; private set; } = 8;

    /// <summary>She looks around when the player has done nothing for so long.</summary>
    [Authored] public float InactivityLookDelay { get; private set; } = 4.5f;

    [Authored] public float MixDuration { get; private set; } = 0.2f;

    /// <summary>How many clips may wait for the end of a round.</summary>
    [Authored] public int AmbientQueueMaxSize { get; private set; } = 3;

    [Authored] public int BaseTrackIndex { get; private set; }

    [Authored] public bool IsDebug { get; private set; }
}
