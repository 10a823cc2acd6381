using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>Testers' buttons below an event's window: a token more, a token less.</summary>
public sealed class LineEventCheatsView : CheatComponent<ILiveOpsActionLauncher>
{
    [Authored] private LineEventWindow _window = null!;
    [Authored] private Button _addButton = null!;
    [Authored] private Button _removeButton = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _addButton.Clicked += () => _window.Event?.AddTokens(1);
        _removeButton.Clicked += () => _window.Event?.AddTokens(-1);
    }
}
