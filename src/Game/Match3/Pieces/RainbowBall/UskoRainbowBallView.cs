/*
 * Shows a rainbow ball whose crystals change colour by the scaled game clock. As no ball keeps its
 * own colour counter, balls with equal timings and colours change in step. Set-up picks the normal
 * or mega look, shows the start crystals in full and starts the idle tween. Updates then fade the
 * start crystals out once per set-up and work out the colours of each crystal. The idle tween
 * starts itself again until its content is gone or inactive.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A rainbow ball: a still body and crystals that change their colours.</summary>
public sealed class UskoRainbowBallView : SpriteSlotContentView
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Authored] private SpriteRenderer? _background = null;
    [Authored] private Sprite? _defaultBackgroundSprite = null;
    [Authored] private Sprite? _megaBackgroundSprite = null;
    [Authored] private SceneObject? _defaultIdleParticlesEmitter = null;
    [Authored] private SceneObject? _megaIdleParticlesEmitter = null;
    [Authored] private float _startCrystalHideDuration = 0;
    [Authored] private ITweenSequenceData? _idleTweenData = null;
    [Authored] private Transform? _idleTweenTarget = null;
    [Authored] private CrystalChangeColorData[] _crystalsData = [];
    private double _setupTime;
    /// <summary>
    /// True until the first set-up, so an update that comes earlier fades nothing.
    /// </summary>
    private bool _wasStartCrystalHidingComplete = true;
    private ITweenSequence? _idleTween;

    private bool IsMega => _sessionInfoModule.CurrentSessionInfo?.rule?.IsMegaPinwheelEnabled == true;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        base.OnSetupByContentInfo(slotContent, slot, info);
        var isMega = IsMega;
        // If the wanted sprite is not authored, the background keeps the one it has.
        if (_background is not null && (isMega ? _megaBackgroundSprite : _defaultBackgroundSprite) is { } sprite)
            _background.Sprite = sprite;
        _defaultIdleParticlesEmitter?.SetActive(!isMega, "the ball is a mega one");
        _megaIdleParticlesEmitter?.SetActive(isMega, "the ball is no mega one");
        foreach (var crystal in _crystalsData)
        {
            // Undoes the last fade, which left these renderers transparent and their objects
            // inactive.
            crystal.CrystalSprites.StartColorCrystal.Color = Color.White;
            crystal.CrystalSprites.StartColorCrystal.SceneObject.SetActive(true);
        }
        _setupTime = GameTime.Scaled.Now;
        _wasStartCrystalHidingComplete = false;
        // Stopped first, because PlayIdleTween overwrites the field and the old tween could then
        // no longer be reached.
        _idleTween?.Stop();
        PlayIdleTween();
    }

    public override void OnViewKill()
    {
        _idleTween?.Stop();
        _idleTween = null;
        base.OnViewKill();
    }

    protected override void OnUpdate()
    {
        if (_crystalsData.Length == 0)
            return;
        FadeStartCrystals();
        var isMega = IsMega;
        var now = GameTime.Scaled.Now;
        foreach (ref readonly var crystal in _crystalsData.AsSpan())
            ShowColors(crystal, isMega ? crystal.MegaColorCrystalSprites : crystal.ColorCrystalSprites, now);
    }

    private static void ShowColors(in CrystalChangeColorData crystal, Sprite[] colors, double now)
    {
        // One period is the wait plus the blend. With a delay of 2, a duration of 1 and 4 colours,
        // time 11.5 gives index 3 and phase 2.5, so colour 3 lies at alpha 0.5 over colour 2. At
        // time 12 the index wraps to 0 with alpha 0, and colour 3 shows in full.
        var period = crystal.CrystalChangeDelay + crystal.CrystalChangeDuration;
        // Keeps the divisions and remainders below from running on zero.
        if (colors.Length == 0 || period <= 0)
            return;
        var index = (int)(now / period % colors.Length);
        var phase = (float)(now % period);
        crystal.CrystalSprites.CurrentColorCrystal.Sprite = colors[index];
        // Adding the length before taking 1 away keeps the result from going negative: index 0 of
        // 4 gives 3.
        crystal.CrystalSprites.PrevColorCrystal.Sprite = colors[(index + colors.Length - 1) % colors.Length];
        var alpha = phase < crystal.CrystalChangeDelay ? 0 : (phase - crystal.CrystalChangeDelay) / crystal.CrystalChangeDuration;
        crystal.CrystalSprites.CurrentColorCrystal.Color = Color.White with { A = alpha };
    }

    private void FadeStartCrystals()
    {
        if (_wasStartCrystalHidingComplete)
            return;
        // For a duration of 0.5 and a set-up at 10, time 10.2 leaves 0.3 and so an alpha of 0.6.
        // With a duration of 0 nothing is left at the first update, so the division below is not
        // reached.
        var left = (float)(_setupTime + _startCrystalHideDuration - GameTime.Scaled.Now);
        // Set before the loop, so the last pass still runs for all crystals, makes them
        // transparent and switches them off. The next update then returns early.
        _wasStartCrystalHidingComplete = left <= 0;
        foreach (var crystal in _crystalsData)
        {
            var renderer = crystal.CrystalSprites.StartColorCrystal;
            renderer.Color = Color.White with { A = _wasStartCrystalHidingComplete ? 0 : left / _startCrystalHideDuration };
            if (_wasStartCrystalHidingComplete)
                renderer.SceneObject.SetActive(false, "the first colours have faded");
        }
    }

    private void PlayIdleTween()
    {
        if (_idleTweenData is null)
            return;
        _idleTween = _idleTweenData.CreateTweenSequence(_idleTweenTarget ?? Transform);
        // Each completed run creates a new sequence. Once the content is found gone or inactive
        // the chain ends, and only another set-up starts it again.
        _idleTween.OnComplete(() =>
        {
            if (SlotContent.OrNone() is { SceneObject.IsActive: true })
                PlayIdleTween();
        }).Play(0);
    }
}
