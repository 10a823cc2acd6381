using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Plays animations when its button is tapped.</summary>
public sealed class PlayTweenButton : Component
{
    [Authored] private Button? _button = null;
    [Authored] private List<TargetTweens> _tweensList = [];

    protected override void OnEnable()
    {
        _button ??= SceneObject.RequireComponent<Button>();
        _button.Clicked += Play;
    }

    protected override void OnDisable() => _button!.Clicked -= Play;

    private void Play()
    {
        foreach (var tweens in _tweensList)
            tweens.TweenSequenceData?.CreateTweenSequence(tweens.Container).Play(0);
    }
}
