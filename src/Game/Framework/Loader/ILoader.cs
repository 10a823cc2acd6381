namespace Orvat.Framework.Loader;

/// <summary>The start of the game as others see it: how far it is, and when it is over.</summary>
public interface ILoader
{
    event Action? OnLoadComplete;

    /// <summary>Holds back the next step; the running one goes on.</summary>
    bool IsPause { get; set; }

    /// <summary>What the loading screen says now: a format with one place, for the percentage.</summary>
    string Label { get; }

    int TotalParts { get; }

    int CurrentPart { get; }

    /// <summary>From 0 to 1 over all steps.</summary>
    float Progress { get; }
}

/// <summary>A piece of work that tells how far it is, from 0 to 1.</summary>
public interface IProcess
{
    ValueTask Run(IProgress<float> progress, CancellationToken cancel);
}

public interface IProcessWithLabel : IProcess
{
    string Label { get; }
}

/// <summary>Thrown by a step of the start to begin it anew. Nothing is wrong then: only what was loaded so far is out of date.</summary>
public sealed class LoadingProcessRestartException(string message) : Exception(message);
