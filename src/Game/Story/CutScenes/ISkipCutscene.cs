namespace Orvat.DeveVudodad.SkipButton;

/// <summary>Lets the player hurry through cutscenes.</summary>
public interface ISkipCutscene
{
    event Action? OnTimeScaleBecomeIncrease;

    /// <summary>False while the player hurries.</summary>
    bool IsTimeScaleDefault { get; }
}
