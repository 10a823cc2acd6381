using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>The die on its cushion, which has the colour of what Barbara stands on. A parcel is unpacked here as well.</summary>
public sealed class JuuskoRollButtonView : FrameworkBehaviour<ISound>
{
    private const float FirstGlance = 0.06f;
    private const float LastGlance = 0.28f;
    private const float GlanceGrowth = 1.2f;

    [Inject] private ISound _soundPlayer = null!;

    [Authored] private Button _button = null!;
    [Authored] private Image _buttonImage = null!;
    [Authored] private JuuskoDiceCameraView _dice = null!;
    [Authored] private float _colorChangeDuration = 0.2f;
    [Authored] private Color _greenColor = Color.White;
    [Authored] private Color _redColor = Color.White;
    [Authored] private Color _blueColor = Color.White;
    [Authored] private Color _purpleColor = Color.White;
    [Authored] private Color _grayColor = Color.White;
    [Authored] private BubbleHint _bubbleHint = null!;

    /// <summary>Shows what may be in a parcel, one thing after another.</summary>
    [Authored] private Image _randomIcon = null!;
    [Authored] private JuuskoSectorLooks _looks = null!;
    [Authored] private ITweenSequenceData _randomShowTweenData = null!;
    [Authored] private float _hideRandomTimelineDelay = 0.5f;
    [Authored] private ISoundData? _randomGlanceSoundData = null;
    [Authored] private ISoundData? _randomAnimationSoundData = null;

    private bool _isRandomSkipped;

    public event Action? OnClick;

    public void SetState(int tokensCount, JuuskoSectorTypes type)
    {
        _buttonImage.ColorTo(tokensCount < 1 ? _grayColor : type switch
        {
            JuuskoSectorTypes.Prison => _redColor,
            JuuskoSectorTypes.Chest => _blueColor,
            JuuskoSectorTypes.Random => _purpleColor,
            _ => _greenColor,
        }, _colorChangeDuration).Play();
        if (tokensCount < 1)
            _bubbleHint.EnableHint();
        else
            _bubbleHint.DisableHint();
    }

    /// <summary>Whatever is going on here comes to its end at once.</summary>
    public void StopRoll()
    {
        _isRandomSkipped = true;
        _dice.StopRotateDice();
    }

    public ValueTask RollAsync(int rollValue, CancellationToken cancellation) => _dice.RotateDice(rollValue, cancellation);

    /// <summary>Ever slower, until only one is left.</summary>
    public async ValueTask PlayShowRandomTypeAsync(JuuskoSectorType type, CancellationToken cancellation)
    {
        _isRandomSkipped = false;
        _dice.SceneObject.SetActive(false);
        _randomIcon.SceneObject.SetActive(true);
        var kinds = _looks.Surprises;
        var shown = Randomness.Looks.Next(kinds.Count);
        for (var glance = FirstGlance; glance < LastGlance && !_isRandomSkipped; glance *= GlanceGrowth)
        {
            _randomIcon.Sprite = kinds[shown++ % kinds.Count].Sprite;
            _soundPlayer.PlaySound(_randomGlanceSoundData);
            await Wait.Seconds(glance, cancellation: cancellation);
        }
        _randomIcon.Sprite = _looks.Find(type.Type, isDynamic: false)?.Sprite;
        _soundPlayer.PlaySound(_randomAnimationSoundData);
        await _randomShowTweenData.PlayAsync(_randomIcon.Transform, cancellation);
        await Wait.Seconds(_hideRandomTimelineDelay, cancellation: cancellation);
        _randomIcon.SceneObject.SetActive(false);
        _dice.SceneObject.SetActive(true);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _randomIcon.SceneObject.SetActive(false);
        _button.Clicked += () => OnClick?.Invoke();
    }
}
