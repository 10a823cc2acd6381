using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>One tile of a mosaic, bare until it is painted. Four of them make an ornament.</summary>
public sealed class MosaicTile : ILiveContent
{
    [Inject] private Match3Field _match3Field = null!;
    [Authored] private ISoundData? _fillCellSound = null;

    /// <summary>The painted tile.</summary>
    [Authored] private SceneObject _filler = null!;

    [Authored] private IEffect? _fillEffect = null;
    [Authored] private IEffect? _destroyEffect = null;
    [Authored] private IEffect? _preDestroyEffect = null;

    /// <summary>Seconds from the splash to the painted tile.</summary>
    [Authored] private float _fillDelay = 0;

    [Authored] private ITweenSequenceData? _pressTween = null;

    public Int2 Position { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        _filler.SetActive(false, "the tile is not painted yet");
        // It may have gone while it gave way to a press.
        Transform.LocalScale = Vector3.One;
    }

    public void Press() => _pressTween?.CreateTweenSequence(Transform).Play(0);

    public void PlayFill(Action? onComplete) => StartRoutine(FillRoutine(_fillDelay, onComplete));

    public void PlayPreDestroyingEffect()
    {
        if (Emit(_preDestroyEffect) is not { } effect)
            return;
        effect.Transform.LocalRotation = Transform.LocalRotation;
        effect.Play();
    }

    public void PlayDestroyingEffect() => Emit(_destroyEffect)?.Play();

    /// <summary>Turns the corner with the flower towards the middle of its four tiles.</summary>
    public void Place(Int2 position)
    {
        Position = position;
        Transform.LocalRotation = new Vector3(0, 0, (position.y + 1) % 2 * 180 + (position.x + position.y % 2) % 2 * 90);
    }

    private IEnumerator FillRoutine(float delay, Action? onComplete)
    {
        SoundModule.PlaySound(_fillCellSound);
        Emit(_fillEffect)?.Play();
        yield return new WaitSeconds(delay);
        _filler.SetActive(true);
        onComplete?.Invoke();
    }

    private IEffect? Emit(IEffect? effect) => Content.EmitEffect(effect, _match3Field.SceneFolder, Transform.Position);
}
