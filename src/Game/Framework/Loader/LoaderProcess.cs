namespace Orvat.Framework.Loader;

/// <summary>One step of the start.</summary>
public abstract class LoaderProcess : Component
{
    [Authored] private bool _shouldWaitForCompletion = true;

    /// <summary>Whether others hear of the step when it is over.</summary>
    [Authored] public bool FireAnalyticsSignal = true;

    public abstract string NameAnalytics { get; }

    public virtual string AdditionalInfoAnalytics => "";

    /// <summary>What the loading screen says during the step: a format with one place, for the percentage.</summary>
    public abstract string Label { get; }

    /// <summary>Whether the step reports the progress of the whole start instead of its own.</summary>
    public virtual bool IsSeparatelyProgress => false;

    /// <summary>Whether it may be the player who is waited for: then frames take their time.</summary>
    public virtual bool IsForPlayer => false;

    /// <summary>A step that nobody waits for runs beside the next ones, and the container it returns is not used.</summary>
    public bool ShouldWaitForCompletion => _shouldWaitForCompletion;

    /// <summary>Does the step's work. The container that it returns serves all steps after it.</summary>
    public abstract ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct);
}
