using R3;

namespace Orvat.Framework.Gui;

/// <summary>A bar that runs to each new target. All values are shares of the whole bar.</summary>
public interface IProgressBar
{
    /// <summary>What the bar shows just now.</summary>
    ReadOnlyReactiveProperty<float> CurrentProgress { get; }

    float TargetProgress { get; set; }

    /// <summary>How long the bar takes from empty to full.</summary>
    float TimeDelayInSeconds { get; set; }

    event Action? OnFullProgress;

    void ResetProgress(float progress);

    void SetDescription(string description);

    void SetActive(bool isActive);
}
