/*
 * Shows the pearl and leaves its timing to the caller: Launch plays the start clip,
 * PlayChangeColor swaps the sprite with a clip and a sound, and IsClipPlayerPlaying tells whether
 * a clip still runs. Initialize undoes a former colour and spin, so one instance can run again.
 */
using System.Collections;
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl.AncientArtifact;

/// <summary>The pearl itself. It lasts until its exploder ends it.</summary>
public sealed class UskoPearlActivationEffect : IEffect
{
    [Inject] private Content _content = null!;
    [Inject] private ISound _soundPlayer = null!;
    [Authored] private ClipPlayer _clipPlayer = null!;
    [Authored] private string _startClip = "";
    [Authored] private string _changeColorClip = "";
    [Authored] private SpriteRenderer _pearlSpriteRenderer = null!;
    [Authored] private SpriteByItemColor[] _pearlSpritesByColor = [];
    [Authored] private ParticleSystemsEmittingPlayer _pearlSpinParticlesPlayer = null!;
    [Authored] private IEffect? _explEffect = null;
    [Authored] private float _explEffectDelay = 0;
    [Authored] private ISoundData? _soundChangeColorClip = null;
    private Sprite? _ownSprite;

    public IEffect? ExplEffect => _explEffect;

    public override void Initialize()
    {
        base.Initialize();
        // Taken only the first time; on a later run the renderer may still hold a coloured sprite,
        // which the next line replaces with this one.
        _ownSprite ??= _pearlSpriteRenderer.Sprite;
        _pearlSpriteRenderer.Sprite = _ownSprite;
        StopPearlSpin();
    }

    public override bool IsComplete() => false;

    public override void Launch()
    {
        base.Launch();
        _clipPlayer.Play(_startClip);
    }

    public void PlayChangeColor(ItemColor color)
    {
        // The last entry for a colour wins: with Red, Blue, Red, asking for Red gives 2. Without
        // an entry, sprite, clip and sound all stay as they are.
        var index = Array.FindLastIndex(_pearlSpritesByColor, entry => entry.Color == color);
        if (index < 0)
        {
            Log.Exception(new InvalidOperationException($"#UskoPearlActivationEffect# No pearl sprite found for color {color}"));
            return;
        }
        // The entry's sprite is the fallback for when FindSprite returns null.
        _pearlSpriteRenderer.Sprite = SetSpriteColor.FindSprite(_pearlSpriteRenderer, color) ?? _pearlSpritesByColor[index].Sprite;
        _clipPlayer.Play(_changeColorClip);
        _soundPlayer.PlaySound(_soundChangeColorClip);
    }

    public bool IsClipPlayerPlaying() => _clipPlayer.IsPlaying;

    public void StartPearlSpin() => _pearlSpinParticlesPlayer.PlayEmittingForParticleSystems();

    public void StopPearlSpin() => _pearlSpinParticlesPlayer.StopEmittingForParticleSystems();

    public IEnumerator PlayExplEffectWithDelay()
    {
        // Read before the wait, so that the effect appears where the pearl was even if it moves in
        // the meantime.
        var (parent, position) = (Transform.Parent, Transform.Position);
        yield return new WaitSeconds(_explEffectDelay);
        _content.EmitEffectAndPlay(_explEffect, parent, position);
    }
}
