using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets a coin fly here from each chip of the coins' colour, and from each bonus that earns some in the final blast.</summary>
public sealed class UskoSoftCurrencyCollector : FrameworkBehaviour<Match3SceneSubmodule>
{
    private readonly List<StrikeEffect> _playableEffects = [];

    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private LevelEarnings _earnings = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private Content _content = null!;
    [Inject] private ScoreEffectPlayer _scoreEffectPlayer = null!;
    [Inject] private Match3ResourcesProvider _match3ResourcesProvider = null!;

    /// <summary>The kind of chip that carries coins.</summary>
    [Authored] private BaseSlotContent _target = null!;
    [Authored] private ItemColor _coinsColor = default;

    /// <summary>Brings the coins of one bonus.</summary>
    [Authored] private ResourceImageStrikeEffect? _resourceImageStrikeEffect = null;

    /// <summary>Seconds by which the flights of bonuses follow each other.</summary>
    [Authored] private float _delayBeforeLaunchEffect = 0;
    [Authored] private bool _hideTargetChipsDestroyAnimation = false;

    private double _lastEffectLaunchTime;
    private bool _isFollowingField;

    /// <summary>Told with the number of coins.</summary>
    public event Action<int>? OnCoinReachCounter;

    protected override void OnEnable()
    {
        if (_match3Module.LevelSession.Value is null)
            return;
        _isFollowingField = true;
        _earnings.OnBombExplosion += CollectFromBonus;
        _match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += CollectFromChip;
        _match3SceneSubmodule.OnFinalBlastSkip += StopCollecting;
        _match3Module.OnSessionEnd += StopCollecting;
    }

    protected override void OnDisable()
    {
        StopFollowingField();
        _match3SceneSubmodule.OnFinalBlastSkip -= StopCollecting;
        _match3Module.OnSessionEnd -= StopCollecting;
    }

    protected override void OnDestroy() => ClearAllEffects();

    private void StopFollowingField()
    {
        if (!_isFollowingField)
            return;
        _isFollowingField = false;
        _earnings.OnBombExplosion -= CollectFromBonus;
        _match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= CollectFromChip;
    }

    private void StopCollecting()
    {
        StopFollowingField();
        ClearAllEffects();
    }

    private void CollectFromChip(BaseSlotContent content, HitInfo hit)
    {
        if (content is not IColoredMatchable colored || colored.Color != _coinsColor || !_target.EqualContent(content))
            return;
        if (Emit(_match3ResourcesProvider.SoftCurrencyCollectorCoinCollectionEffect, content.Transform.Position, coins: 1) is { } effect)
        {
            effect.SetItem(content, ItemColor.Unknown);
            effect.SetTarget(Transform.Position);
            effect.Play();
            ReserveLaunch();
        }
        if (_hideTargetChipsDestroyAnimation)
            content.HideDestroyAnimation();
    }

    private void CollectFromBonus(Slot? slot, int coins)
    {
        if (slot is null)
            return;
        var place = slot.Transform.Position;
        _scoreEffectPlayer.ShowScore(place, coins, ItemColor.Unknown, 1);
        if (Emit(_resourceImageStrikeEffect, place, coins) is not { } effect)
            return;
        effect.SetTarget(Transform);
        effect.Delay = ReserveLaunch();
        effect.Play();
    }

    /// <summary>A flight that counts its coins when it lands. Without a template they count at once.</summary>
    private T? Emit<T>(T? template, Vector3 place, int coins) where T : StrikeEffect
    {
        if (template is null)
        {
            OnCoinReachCounter?.Invoke(coins);
            return null;
        }
        var effect = _content.EmitEffect(template, _match3Field.SceneFolder, place);
        effect.Repaint(_coinsColor);
        _playableEffects.Add(effect);
        // Flights that follow an animation complete before they tell that they have arrived.
        effect.OnReach += Reach;
        effect.OnComplete += Land;
        effect.OnKillingStarted += Forget;
        return effect;

        void Reach(StrikeEffect reached) => Land();

        void Land()
        {
            Forget();
            OnCoinReachCounter?.Invoke(coins);
        }

        void Forget()
        {
            effect.OnReach -= Reach;
            effect.OnComplete -= Land;
            effect.OnKillingStarted -= Forget;
            _playableEffects.Remove(effect);
        }
    }

    /// <summary>Takes the next turn, and answers how long it is until then.</summary>
    private float ReserveLaunch()
    {
        var now = GameTime.Scaled.Now;
        _lastEffectLaunchTime = Math.Max(now, _lastEffectLaunchTime + _delayBeforeLaunchEffect);
        return (float)(_lastEffectLaunchTime - now);
    }

    private void ClearAllEffects() => CollectionEffect.EndAll(_playableEffects);
}
