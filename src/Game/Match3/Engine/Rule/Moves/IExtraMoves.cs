namespace Orvat.DeveVudodad.Match3;

/// <summary>The offer of further moves in one attempt at a level.</summary>
public interface IExtraMoves
{
    event Action<IExtraMoves>? OnActivated;

    bool IsActivated { get; }

    bool IsCompleted { get; }

    void Activate();

    void Deactivate();

    void Complete();
}
