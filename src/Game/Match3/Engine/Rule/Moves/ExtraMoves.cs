using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.ExtraMoves;

/// <summary>The offer of further moves, open until it is taken or refused.</summary>
public sealed class ExtraMoves : IExtraMoves, IDefault
{
    public event Action<IExtraMoves>? OnActivated;

    public bool IsActivated { get; private set; }

    public bool IsCompleted { get; private set; }

    public void Activate()
    {
        if (IsActivated)
            return;
        IsActivated = true;
        OnActivated?.Invoke(this);
    }

    public void Deactivate() => IsActivated = false;

    public void Complete() => IsCompleted = true;
}
