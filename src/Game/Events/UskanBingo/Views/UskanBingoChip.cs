using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>A tile that turns. Its picture comes and goes beside it, the tile itself keeps its place.</summary>
public abstract class UskanBingoChip : Component
{
    [Inject] private ISound _soundPlayer = null!;

    [Authored] private Button _button = null!;
    [Authored] private SkeletonGraphic _graphic = null!;

    /// <summary>Which of the tiles it shows.</summary>
    [Authored] private string _skinName = "";
    [Authored] private string _rotationShowAnimationName = "open";
    [Authored] private string _rotationHideAnimationName = "close";

    /// <summary>Until a leaf has let out who sits there. Nothing tells right from wrong before.</summary>
    [Authored] private float _secondsToSurprise = 0;
    [Authored] private SceneObject _vfxPositive = null!;
    [Authored] private float _positiveAnimationDuration = 1;
    [Authored] private float _negativeAnimationDuration = 1;
    [Authored] private SceneObject _moveChipContainer = null!;
    [Authored] private ITweenSequenceData _moveInTween = null!;
    [Authored] private ITweenSequenceData _moveOutTween = null!;
    [Authored] private ITweenSequenceData? _positiveTweenData = null;

    protected Button Button => _button;

    protected float PositiveAnimationDuration => _positiveAnimationDuration;

    protected float NegativeAnimationDuration => _negativeAnimationDuration;

    public void SetVisible(bool value) => _moveChipContainer.SetActive(value);

    public void SetInteractable(bool value) => _button.Interactable = value;

    public void MoveToDefaultTarget()
    {
        SetVisible(true);
        _moveInTween.CreateTweenSequence(_moveChipContainer.Transform).Play(0);
    }

    public void MoveToLeftTarget() => _moveOutTween.CreateTweenSequence(_moveChipContainer.Transform).Play(0);

    protected void Turn(bool isFaceUp, bool isImmediate)
    {
        _graphic.Skeleton.Skin = _skinName;
        if (_graphic.Skeleton.Play(isFaceUp ? _rotationShowAnimationName : _rotationHideAnimationName) is { } entry && isImmediate)
            _graphic.Skeleton.Advance(entry.Length);
    }

    protected ValueTask WaitForSurpriseAsync(CancellationToken cancellation) => Wait.Seconds(_secondsToSurprise, cancellation: cancellation);

    protected void Celebrate(ITweenSequenceData? tween)
    {
        _vfxPositive.SetActive(true);
        tween?.CreateTweenSequence(Transform).Play(0);
    }

    protected void Celebrate() => Celebrate(_positiveTweenData);

    protected void EndCelebration() => _vfxPositive.SetActive(false);

    protected void Play(ISoundData? sound) => _soundPlayer.PlaySound(sound);
}
