using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>The die. It tumbles for a while, though it was decided before, and its cushion has the colour of what Barbara stands on.</summary>
public sealed class JuuskoRollButtonView : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _soundPlayer = null!;

    [Authored] private Button _button = null!;
    [Authored] private Image _buttonImage = null!;
    [Authored] private Image _die = null!;

    /// <summary>From one to six.</summary>
    [Authored] private List<Sprite> _sides = [];
    [Authored] private ITweenSequenceData _tumbleTween = null!;
    [Authored] private ITweenSequenceData _fallTween = null!;
    [Authored] private float _tumbleSeconds = 0.9f;
    [Authored] private float _sideSeconds = 0.07f;
    [Authored] private Color _greenColor = Color.White;
    [Authored] private Color _redColor = Color.White;
    [Authored] private Color _blueColor = Color.White;
    [Authored] private Color _purpleColor = Color.White;
    [Authored] private Color _grayColor = Color.White;
    [Authored] private ISoundData? _soundData = null;
    [Authored] private ISoundData? _fallSoundData = null;
    [Authored] private BubbleHint _bubbleHint = null!;

    private readonly RandomSource _random = new((ulong)Device.UtcNow.Ticks);
    private bool _isStopped;

    public event Action? OnClick;

    public void SetState(int tokensCount, JuuskoSectorTypes type)
    {
        _buttonImage.Color = tokensCount < 1 ? _grayColor : type switch
        {
            JuuskoSectorTypes.Prison => _redColor,
            JuuskoSectorTypes.Chest => _blueColor,
            JuuskoSectorTypes.Random => _purpleColor,
            _ => _greenColor,
        };
        if (tokensCount < 1)
            _bubbleHint.EnableHint();
        else
            _bubbleHint.DisableHint();
    }

    public void StopRoll() => _isStopped = true;

    public async ValueTask RollAsync(int rollValue, CancellationToken cancellation)
    {
        _isStopped = false;
        _soundPlayer.PlaySound(_soundData);
        var tumble = _tumbleTween.CreateTweenSequence(_die.Transform).Play(0);
        var side = 0f;
        for (var time = 0f; time < _tumbleSeconds && !_isStopped; time += GameTime.Delta)
        {
            side -= GameTime.Delta;
            if (side <= 0)
            {
                _die.Sprite = _sides[_random.Next(_sides.Count)];
                side = _sideSeconds;
            }
            await Wait.NextUpdate(cancellation);
        }
        tumble.GoToEnd();
        _die.Sprite = _sides[Math.Clamp(rollValue, 1, _sides.Count) - 1];
        _soundPlayer.PlaySound(_fallSoundData);
        await _fallTween.PlayAsync(_die.Transform, cancellation);
        cancellation.ThrowIfCancellationRequested();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += () => OnClick?.Invoke();
    }
}
