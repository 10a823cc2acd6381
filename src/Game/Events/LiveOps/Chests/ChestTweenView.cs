using Engine.UI;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>A chest that is one picture, moved as a whole.</summary>
public sealed class ChestTweenView : Component
{
    [Authored] private Transform _body = null!;
    [Authored] private Image _image = null!;
    [Authored] private Button? _button = null;
    [Authored] private Dictionary<TokensChestType, Sprite> _sprites = [];
    [Authored] private ITweenSequenceData? _openTween = null;
    [Authored] private ITweenSequenceData? _tapTween = null;
    [Authored] private ITweenSequenceData? _showTween = null;
    [Authored] private ITweenSequenceData? _hideTween = null;

    public void SetSkin(TokensChestType chestType)
    {
        if (!_sprites.TryGetValue(chestType, out var sprite))
            return;
        _image.Sprite = sprite;
        _image.SetNativeSize();
    }

    public void PlayOpenAnimation()
    {
        _button?.Clicked -= Tap;
        Play(_openTween);
    }

    public void PlayShowAnimation() => Play(_showTween);

    public void PlayHideAnimation() => Play(_hideTween);

    public async Task PlayHideAnimationAsync(CancellationToken cancellation)
    {
        if (_hideTween is not null)
            await _hideTween.PlayAsync(_body, cancellation);
    }

    protected override void OnWake() => _button?.Clicked += Tap;

    protected override void OnDestroy() => _button?.Clicked -= Tap;

    private void Tap() => Play(_tapTween);

    private void Play(ITweenSequenceData? tween) => tween?.CreateTweenSequence(_body).Play(0);
}
