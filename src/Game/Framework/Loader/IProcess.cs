namespace Orvat.Framework.Loader;

/// <summary>A piece of work that tells how far it is, from 0 to 1.</summary>
public interface IProcess
{
    ValueTask Run(IProgress<float> progress, CancellationToken cancel);
}
