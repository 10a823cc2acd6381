using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets a spark fly here for each point that a bonus is worth, and another one where a bonus set off the next.</summary>
public sealed class UskoRaccoonProgressCollector : FrameworkBehaviour<Match3SceneSubmodule>
{
    private const int FirstChain = 2;

    private readonly List<IEffect> _playableEffect = [];

    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private BonusCombo _combo = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private IBombBalancePart _m3Balance = null!;
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private Content _content = null!;

    /// <summary>Nothing flies before the player has it.</summary>
    [Authored, Match3BoosterId] private int _boosterId = 0;
    [Authored] private IEffect _strikeEffect = null!;
    [Authored] private IEffect _chainDestructionStrikeEffect = null!;
    [Authored] private int _chainDestructionPoints = 1;

    private bool _isFollowingField;

    public event Action<int>? OnEffectReachProgressBar;

    protected override void OnEnable()
    {
        if (_match3Module.LevelSession.Value is null)
            return;
        _isFollowingField = true;
        _match3SceneSubmodule.OnFinalBlastStart += OnFinalBlastStart;
        _match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += Collect;
        _match3Module.OnSessionEnd += ClearAllEffects;
    }

    protected override void OnDisable()
    {
        StopFollowingField();
        _match3Module.OnSessionEnd -= ClearAllEffects;
    }

    protected override void OnDestroy() => ClearAllEffects();

    private void OnFinalBlastStart(ILevelSession? session) => StopFollowingField();

    private void StopFollowingField()
    {
        if (!_isFollowingField)
            return;
        _isFollowingField = false;
        _match3SceneSubmodule.OnFinalBlastStart -= OnFinalBlastStart;
        _match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= Collect;
    }

    private void Collect(BaseSlotContent content, HitInfo hit)
    {
        if (!_match3Module.IsBoosterUnlocked(_boosterId))
            return;
        var points = _m3Balance.GetBalanceItemById(content.Match3ChipType).Points;
        if (points <= 0 || content.ParentSlot is not { } slot)
            return;
        for (var i = 0; i < points; i++)
            Play(_strikeEffect, slot.Transform.Position, 1);
        if (content.HitReason.HasFlag(HitReason.BombExplosion) && _combo.ComboNumber.CurrentValue >= FirstChain)
            Play(_chainDestructionStrikeEffect, slot.Transform.Position, _chainDestructionPoints);
    }

    private void Play(IEffect template, Vector3 place, int points)
    {
        var effect = _content.EmitEffect(template, _match3Field.SceneFolder, place with { Z = template.Transform.Position.Z });
        if (effect is null)
            return;
        effect.Repaint(ItemColor.Yellow);
        _playableEffect.Add(effect);
        effect.OnKillingStarted += Forget;
        if (effect is StrikeEffect strike)
        {
            strike.SetTarget(Transform);
            strike.OnReach += Reach;
            strike.Play();
            return;
        }
        effect.OnComplete += Forget;
        effect.Play();
        OnEffectReachProgressBar?.Invoke(points);

        void Reach(StrikeEffect reached)
        {
            Forget();
            OnEffectReachProgressBar?.Invoke(points);
        }

        void Forget()
        {
            if (effect is StrikeEffect flown)
                flown.OnReach -= Reach;
            effect.OnComplete -= Forget;
            effect.OnKillingStarted -= Forget;
            _playableEffect.Remove(effect);
        }
    }

    private void ClearAllEffects() => CollectionEffect.EndAll(_playableEffect);
}
