using Engine.Animation;
using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lets a button hurry a sequence. The button goes with the tap, or when the sequence is over.</summary>
public sealed class SkipSequenceForButton : Component
{
    [Authored] private Button? _button = null;
    [Authored] private TimelinePlayer? _sequencePlayer = null;
    [Authored] private float _speedUp = 1;

    protected override void OnWake()
    {
        _button ??= SceneObject.RequireComponent<Button>();
        _button.Clicked += Skip;
    }

    protected override void OnStart()
    {
        if (_sequencePlayer is not null)
            GameTimer.After(_sequencePlayer.Duration, HideButton, owner: this);
    }

    protected override void OnDestroy() => _button!.Clicked -= Skip;

    private void Skip()
    {
        if (_sequencePlayer is not null)
            _sequencePlayer.Speed = _speedUp;
        HideButton();
    }

    private void HideButton() => _button.OrNone()?.SceneObject.SetActive(false);
}
