namespace Orvat.Framework.Loader;

/// <param name="LoadingTime">Real seconds since the program started.</param>
public sealed record OnLoadCompleteSignal(float LoadingTime);
