namespace Orvat.Framework;

/// <summary>Initialises all services of one container once, and disposes them at the end.</summary>
public interface IKernel : IInitializable, IDisposable
{
    bool IsInitiated { get; }
}
