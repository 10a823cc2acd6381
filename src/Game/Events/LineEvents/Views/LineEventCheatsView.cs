using Engine.UI;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>Testers' buttons below an event's window: a token more, a token less.</summary>
public abstract class LineEventCheatsView<T> : CheatComponent<T> where T : ILineEvent
{
    [Inject] private T _lineEvent = default!;

    [Authored] private Button _addButton = null!;
    [Authored] private Button _removeButton = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _addButton.Clicked += () => _lineEvent.AddTokens(1);
        _removeButton.Clicked += () => _lineEvent.AddTokens(-1);
    }
}
