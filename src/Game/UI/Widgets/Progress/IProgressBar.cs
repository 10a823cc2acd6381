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

/// <summary>A bar with marks on its way, which change as the bar passes them.</summary>
public interface IProgressBarWithMarks
{
    /// <summary>A share of the bar for each mark, in ascending order.</summary>
    float[] MarksValues { get; set; }

    /// <summary>For marks made from now on.</summary>
    void SetMarkTemplate(SceneObject template);
}

/// <summary>Writes the value of the progress bar beside it.</summary>
public interface IProgressTextManager
{
    /// <summary>What a full bar counts for, such as 100 for percent.</summary>
    float MultiplierOfProgress { get; set; }
}
