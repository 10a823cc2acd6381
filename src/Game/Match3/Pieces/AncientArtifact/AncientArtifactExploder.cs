/*
 * Runs one pearl from its activation to the match it causes. Init must come first, as it takes the
 * level rule from the session and links the token; ExplodeAsync then goes through the timed steps
 * of Explode and kills the pearl when they end or fail. Pearls watch one another through
 * _pearlColor, which tells a waiting one whether another has chosen yet. OnKill gives back
 * lockers, reservations and the subscription, whichever step was reached.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.HollinOfUsko.Match3.Impl.AncientArtifact;

/// <summary>
/// A pearl out of its casket: waits for a quiet field, takes the colour of most chips, gives another colour's chips the same one, and has them matched.
/// </summary>
public sealed class AncientArtifactExploder : ILiveContent, IExploder
{
    /// <summary>
    /// Other pearls that were active when this one began to explode; OnExploderKill takes out those
    /// that are gone.
    /// </summary>
    private readonly List<AncientArtifactExploder> _prevExploders = [];
    private readonly ReservedHits _reservedHits = new();
    [Inject] private Slots _slots = null!;
    [Inject] private Match3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private GameCameraFieldShake _gameCameraFieldShake = null!;
    [Inject] private ExplodersActivityChecker _explodersActivityChecker = null!;
    [Inject] private IComeBackLocker _comeBackLocker = null!;
    [Authored] private UskoPearlActivationEffect _pearlActivationEffect = null!;
    [Authored] private List<PearlViewDataByColor> _pearlViewDataByColor = [];
    [Authored] private HitReason _reservedHitReason = default;
    [Authored] private NodeEffect _changeColorNodeEffect = null!;
    [Authored] private AncientArtifactTargetSelector _targetSelector = null!;
    [Authored] private float _delayBetweenRaysStartAndChipsRecolor = 0;
    [Authored] private float _delayBetweenChipRecolorEffectAndChipRecolor = 0;
    [Authored] private float _delayBeforeMatch = 0;
    [Authored] private float _killAfterMatchDelay = 0;
    private LevelRule _levelRule = null!;
    private List<ItemColor> _designPreset = [];
    /// <summary>
    /// Unknown until this pearl has chosen, which other pearls take as a reason to wait.
    /// </summary>
    private ItemColor _pearlColor = ItemColor.Unknown;
    private HitInfo _reservedHit;
    private UskoPearlActivationEffect? _activationEffectInstance;
    private Transform _effectsParent = null!;
    private Vector3 _effectsPosition;
    private CancellationTokenSource _cts = new();

    public IExploder? ParentExploder { get; private set; }

    public void Init(HitInfo hitActivator, Slot parentSlot, Vector3 effectsPosition)
    {
        ParentExploder = hitActivator.Exploder;
        (_effectsParent, _effectsPosition) = (parentSlot.Transform, effectsPosition);
        var session = _sessionInfoModule.CurrentSessionInfo!;
        (_levelRule, _designPreset) = (session.rule!, session.Design.UsedPreset.Preset);
        // Reset together with the colour: an old colour on an instance used again would let other
        // pearls stop waiting too early.
        _prevExploders.Clear();
        _pearlColor = ItemColor.Unknown;
        _reservedHit = new HitInfo(_levelRule.MatchDate, _reservedHitReason, parentSlot, ignoreLastMatchDate: true, exploder: this);
        _match3SceneSubmodule.OnExploderKill += OnExploderKill;
        _match3SceneSubmodule.InvokeInitializeExploder(this, parentSlot);
        // Cancelled by OnKill or through DestroyToken, so that the waits in Explode end in either
        // case.
        _cts = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
    }

    /// <summary>However it ends, the field is free again afterwards.</summary>
    public async ValueTask ExplodeAsync()
    {
        var ct = _cts.Token;
        try
        {
            await Explode(ct);
        }
        catch (Exception exception) when (!ct.IsCancellationRequested)
        {
            Log.Exception(exception);
        }
        // Reached after a logged failure too, so that the lockers come off. A cancelled token
        // means that the pearl is already being killed or destroyed; the exception is then not
        // caught above but goes to the caller.
        if (!ct.IsCancellationRequested)
            Kill();
    }

    protected override void OnKill()
    {
        base.OnKill();
        // On a full run Explode has removed the input lockers before the match, and this repeats
        // it; on an early end this is the removal that frees the input.
        RemoveActivationInputLockers();
        _comeBackLocker.RemoveLocker(this);
        _reservedHits.Release();
        _activationEffectInstance.OrNone()?.Kill();
        _activationEffectInstance = null;
        _match3SceneSubmodule.InvokeExploderKill(this);
        // Stops an Explode that is still waiting, which would otherwise go on for a killed pearl.
        _cts.Cancel();
        _match3SceneSubmodule.OnExploderKill -= OnExploderKill;
    }

    private async ValueTask Explode(CancellationToken ct)
    {
        // Taken before the first wait, so pearls that become active later are not in the list.
        SetPrevExploders();
        _comeBackLocker.AddLocker(this);
        AddActivationInputLockers();
        var pearl = Content.EmitEffectAndPlay(_pearlActivationEffect, _effectsParent, _effectsPosition);
        _activationEffectInstance = pearl;
        await Wait.While(pearl.IsClipPlayerPlaying, ct);

        pearl.StartPearlSpin();
        await Wait.Until(IsOptimalForPearlRecolorConditions, ct);
        pearl.StopPearlSpin();

        // Storing the colour releases the pearls that wait for this one to choose. Chips that
        // cannot be hit count for this choice, but are excluded from the targets below.
        _pearlColor = _targetSelector.GetMostCommonColor(_slots, needExcludeCannotBeHit: false, _designPreset, out var pearlSlots);
        pearl.PlayChangeColor(_pearlColor);
        if (pearl.ExplEffect is not null)
            StartRoutine(pearl.PlayExplEffectWithDelay());
        var targetSlots = _targetSelector.GetRandomMostCommonColorSlots(
            _slots, _pearlColor, _designPreset, needExcludeCannotBeHit: true, out var targetColor);
        ReserveHitToSlots(pearlSlots);
        ReserveHitToSlots(targetSlots);
        await Wait.While(pearl.IsClipPlayerPlaying, ct);

        var look = GetPearlViewData(_pearlColor);
        Content.EmitEffectAndPlay(look.PearlDestroyEffect, _effectsParent, _effectsPosition);
        pearl.Kill();
        // Forgotten here so that OnKill does not kill the same effect a second time.
        _activationEffectInstance = null;
        _gameCameraFieldShake.PlayShake();

        // The board may have changed meanwhile.
        _reservedHits.Release();
        // The targets are looked up again by the colour chosen earlier, which takes in chips that
        // have moved or arrived since. pearlSlots stay as they were found when the pearl took its
        // colour.
        targetSlots = _targetSelector.GetColorSlots(_slots, targetColor, needExcludeCannotBeHit: true);
        ReserveHitToSlots(pearlSlots);
        ReserveHitToSlots(targetSlots);
        targetSlots.ForEach(slot => LaunchChangeColorNodeEffect(slot, look.RecolorTrailGradient));
        await Wait.Seconds(_delayBetweenRaysStartAndChipsRecolor, cancellation: ct);
        await RecolorTargetSlotsChipsAsync(targetSlots, look.ChipRecolorEffect, ct);

        // Input is free again during the last delays, while the come-back locker stays until
        // OnKill.
        RemoveActivationInputLockers();
        await Wait.Seconds(_delayBeforeMatch, cancellation: ct);
        _reservedHits.Release();
        // Both groups are scanned, as the recoloured chips now share the colour of those in
        // pearlSlots.
        pearlSlots.ForEach(_levelRule.ScanAndMatchColorChipsSolutions);
        targetSlots.ForEach(_levelRule.ScanAndMatchColorChipsSolutions);
        await Wait.Seconds(_killAfterMatchDelay, cancellation: ct);
    }

    /// <summary>Pearls that come out together choose their colours one after the other.</summary>
    private void SetPrevExploders() =>
        _prevExploders.AddRange(_explodersActivityChecker.GetActiveExploders().OfType<AncientArtifactExploder>().Where(exploder => exploder != this));

    private void AddActivationInputLockers()
    {
        _levelRule.AddInputLocker(this);
        _levelRule.AddBoostersButtonsLocker(this);
    }

    private void RemoveActivationInputLockers()
    {
        _levelRule.RemoveInputLocker(this);
        _levelRule.RemoveBoostersButtonsLocker(this);
    }

    private bool IsOptimalForPearlRecolorConditions()
    {
        // Not yet while the field settles, where the predicates turn down pearls and sun
        // artifacts, or while a pearl from the list has no colour.
        if (_levelRule.IsFieldSettling(
                exploder => exploder is not (AncientArtifactExploder or SunArtifactExploder),
                locker => locker is not UskoSunArtifact,
                slot => slot.Block is not UskoSunArtifact,
                content => content is not UskoSunArtifact)
            || _prevExploders.Exists(exploder => exploder._pearlColor == ItemColor.Unknown))
            return false;
        if (!_explodersActivityChecker.IsAnyExploderActive(
            exploder => exploder != this && exploder is AncientArtifactExploder { _pearlColor: not ItemColor.Unknown }))
            return true;
        // Another pearl has chosen and is still active, so this one also waits until some colour
        // besides the most common has chips that can be hit: those are what it recolours.
        var color = _targetSelector.GetMostCommonColor(_slots, needExcludeCannotBeHit: false, _designPreset, out _);
        return _targetSelector.IsAnyOtherColorHittable(_slots, color, _designPreset);
    }

    private PearlViewDataByColor GetPearlViewData(ItemColor color)
    {
        // The entries are structs, so Find would return a default for a missing colour that looks
        // like a found one; the index tells them apart. The default has no effects and no
        // gradient, and the ray then keeps its own trail.
        if (_pearlViewDataByColor.FindIndex(data => data.Color == color) is >= 0 and var index)
            return _pearlViewDataByColor[index];
        Log.Exception(new InvalidOperationException($"#AncientArtifactExploder# Pearl view data not found for color {color}"));
        return default;
    }

    private void ReserveHitToSlots(List<Slot> slots) => slots.ForEach(slot => _reservedHits.Reserve(slot, _reservedHit));

    private void LaunchChangeColorNodeEffect(Slot target, Gradient? gradient)
    {
        var ray = Content.EmitEffect(_changeColorNodeEffect, _effectsParent, _effectsPosition);
        if (gradient is not null)
            ray.SetTrailGradient(gradient);
        ray.SetTarget(target.Transform.Position);
        ray.Play();
    }

    private async ValueTask RecolorTargetSlotsChipsAsync(List<Slot> targetSlots, IEffect? effect, CancellationToken ct)
    {
        // Chips are collected before the delay, so that those which showed the effect are the ones
        // repainted, even if they have changed slots since. Slots without a colour chip are logged
        // and left out.
        var chips = new List<ColorChip>();
        foreach (var slot in targetSlots)
        {
            if (slot.Chip is ColorChip chip)
                chips.Add(chip);
            else
                Log.Error("#AncientArtifactExploder# Target slot has no color chip");
        }
        chips.ForEach(chip => Content.EmitEffectAndPlay(effect, chip.ParentSlot!.Transform));
        await Wait.Seconds(_delayBetweenChipRecolorEffectAndChipRecolor, cancellation: ct);
        foreach (var chip in chips)
        {
            chip.Repaint(_pearlColor);
            chip.PlayAnimation(ContentAnimator.RECOLOR);
        }
    }

    private void OnExploderKill(IExploder exploder)
    {
        // A pearl killed before it chose keeps Unknown, and if left in the list it would hold this
        // one back for good.
        if (exploder is AncientArtifactExploder other)
            _prevExploders.Remove(other);
    }

    /// <summary>How a pearl of one colour looks as it goes.</summary>
    public readonly record struct PearlViewDataByColor(
        ItemColor Color, IEffect? PearlDestroyEffect, IEffect? ChipRecolorEffect, Gradient? RecolorTrailGradient);
}
