namespace Orvat.Framework.Loader;

/// <summary>Tells that a step of the start is over.</summary>
/// <param name="From">The step's name.</param>
/// <param name="To">What the step adds to it, often nothing.</param>
/// <param name="StepTime">In milliseconds.</param>
public sealed record OnLoadingProcessSignal(string From, string To, long StepTime);

/// <param name="LoadingTime">Real seconds since the program started.</param>
public sealed record OnLoadCompleteSignal(float LoadingTime);
