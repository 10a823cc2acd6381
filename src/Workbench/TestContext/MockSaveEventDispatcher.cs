using Orvat.Framework.Saves;

namespace Tests.Context.Scripts;

/// <summary>Saves nothing.</summary>
public sealed class MockSaveEventDispatcher : ISaveEventDispatcher
{
    public event Action? OnBeforeApplicationQuit { add { } remove { } }

    public event Action<bool>? OnBeforeApplicationFocus { add { } remove { } }

    public void FireSaveSignal(SaveTrigger trigger)
    {
    }

    public void SaveSoon()
    {
    }
}
