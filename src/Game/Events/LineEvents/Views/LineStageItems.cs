using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>The reward of a step, as it lies there and as it goes to the player.</summary>
public abstract class LineStageItem : Component
{
    public abstract void Init(IReadOnlyList<TokenAmountById> rewards, TokensChestType chestType);

    public abstract Task ShowCollectAnimationAsync(CancellationToken cancellation);
}

/// <summary>A single token lies open.</summary>
public sealed class LineStageSimpleItem : LineStageItem
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Image _icon = null!;
    [Authored] private Text _amount = null!;
    [Authored] private ITweenSequenceData _flyTween = null!;

    public override void Init(IReadOnlyList<TokenAmountById> rewards, TokensChestType chestType)
    {
        if (rewards.Count == 0 || _tokens.GetTokenById(rewards[0].TokenId) is not { } token)
            return;
        _icon.Sprite = token.Icon;
        _amount.Value = _localization.FormatAmount(token, rewards[0].Amount);
    }

    public override async Task ShowCollectAnimationAsync(CancellationToken cancellation) => await _flyTween.PlayAsync(Transform, cancellation);
}

/// <summary>Several are in a chest, and come out one after the other.</summary>
public sealed class LineStageChestItem : LineStageItem
{
    private const float SecondsBetweenTokens = 0.4f;

    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private ChestSkeletalView _chest = null!;
    [Authored] private SceneObject _tokens = null!;
    [Authored] private SceneObject _tokenTemplate = null!;
    [Authored] private ITweenSequenceData _flyTween = null!;
    [Authored] private ITweenSequenceData _hideTween = null!;

    private IReadOnlyList<TokenAmountById> _rewards = [];

    public override void Init(IReadOnlyList<TokenAmountById> rewards, TokensChestType chestType)
    {
        _rewards = rewards;
        _chest.SetSkin(chestType);
    }

    public override async Task ShowCollectAnimationAsync(CancellationToken cancellation)
    {
        await _chest.PlayOpenAnimationAsync(cancellation);
        var flight = Task.CompletedTask;
        foreach (var reward in _rewards)
        {
            TokenItems.Create([reward], _tokenTemplate, _tokens.Transform, _instantiator);
            flight = _flyTween.PlayAsync(_tokens.Children[^1].Transform, cancellation).AsTask();
            await Wait.Seconds(SecondsBetweenTokens, cancellation: cancellation);
        }
        await _hideTween.PlayAsync(_chest.Transform, cancellation);
        await flight;
    }
}

public sealed class LineRewardTemplates : DataAsset
{
    [Authored] private SceneObject _token = null!;
    [Authored] private SceneObject _chest = null!;

    public LineStageItem Create(
        IReadOnlyList<TokenAmountById> rewards, SceneObject parent, IInstantiator instantiator, TokensChestType chestType = TokensChestType.NonChest)
    {
        var item = instantiator.Create(rewards.Count > 1 ? _chest : _token, parent).RequireComponent<LineStageItem>();
        item.Init(rewards, chestType);
        return item;
    }
}
