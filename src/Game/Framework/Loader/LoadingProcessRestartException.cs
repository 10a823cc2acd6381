namespace Orvat.Framework.Loader;

/// <summary>Thrown by a step of the start to begin it anew. Nothing is wrong then: only what was loaded so far is out of date.</summary>
public sealed class LoadingProcessRestartException(string message) : Exception(message);
