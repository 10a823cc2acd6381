/*
 * Reports what became of a sound hint. A click on the button is remembered in OnWake's handler,
 * and OnDestroy fires one HintSignal with the outcome.
 */
using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.TapToSound.Impl;

/// <summary>The player took a hint, or let it pass.</summary>
public sealed record HintSignal(string Id, string From, bool Result, string Type);

public sealed class TapToSoundButtonAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IMatch3Module _match3Module = null!;

    [Authored] private Button _hintButton = null!;

    /// <summary>
    /// Stays false unless the button is clicked, so a hint that just goes away is reported as not
    /// taken.
    /// </summary>
    private bool _result;

    protected override void OnWake()
    {
        base.OnWake();
        _hintButton.Clicked += () => _result = true;
    }

    protected override void OnDestroy()
    {
        // The place is looked up at the moment of destruction, not when the hint appeared.
        if (Container is not null)
            _signalBus.Fire(new HintSignal("better_with_sound", _match3Module.IsMatch3SceneOpened ? "M3" : "scene", _result, "M3"));
    }
}
