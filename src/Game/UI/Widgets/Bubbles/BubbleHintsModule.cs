namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Keeps bubbles closed while some part of the game plays undisturbed.</summary>
public sealed class BubbleHintsModule
{
    private readonly HashSet<object> _hintsLocker = new(ReferenceEqualityComparer.Instance);

    public bool IsHintsLocked => _hintsLocker.Count > 0;

    public void AddLocker(object locker) => _hintsLocker.Add(locker);

    public void RemoveLocker(object locker) => _hintsLocker.Remove(locker);
}
