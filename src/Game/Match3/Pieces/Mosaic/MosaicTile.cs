using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;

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

    public override void Initialize()
    {
        base.Initialize();
        _filler.SetActive(false, "the tile is not painted yet");
    }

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
    public void RotateByPosition(Int2 tilePosition) =>
        Transform.LocalRotation = new Vector3(0, 0, (tilePosition.y + 1) % 2 * 180 + (tilePosition.x + tilePosition.y % 2) % 2 * 90);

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
