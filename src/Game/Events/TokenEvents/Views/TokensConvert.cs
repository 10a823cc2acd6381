/*
 * Plays the conversion of leftover tokens into a reward and waits for the player to close it.
 * ShowRestAsync first converts and finishes the event, then hands over to ShowAsync; other callers
 * with a conversion at hand can call ShowAsync directly. The close button completes _end, on which
 * ShowAsync waits. The transactions taken by Uncount stay in _uncounted until they are passed to
 * Count, after closing or on destruction.
 */
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.LiveOps;

/// <summary>Lets the tokens that nobody spent run down to nothing, and shows what was given for how many.</summary>
public sealed class TokensConvert : Component
{
    private const float SecondsUntilCount = 0.5f;
    private const float SecondsOfCount = 0.5f;

    [Inject] private ITokens _tokens = null!;

    [Authored] private Text _counter = null!;
    [Authored] private BubbleHintTokenItem _reward = null!;
    [Authored] private Button _closeButton = null!;
    [Authored] private ITweenSequenceData _converterShow = null!;
    [Authored] private ITweenSequenceData _converterHide = null!;
    [Authored] private ITweenSequenceData _rewardShow = null!;

    private TaskCompletionSource? _end;
    private IReadOnlyList<ITransaction> _uncounted = [];

    /// <summary>Ends an event, and shows what became of its rest until the player closes it. The reward is in the save before the event leaves it.</summary>
    public async Task ShowRestAsync(ITokenEvent tokenEvent, BaseLiveOpsAction? action, CancellationToken cancellation)
    {
        // Read before the conversion, so that the display starts from the number the player held.
        var tokensCount = tokenEvent.TokensCount;
        var reward = tokenEvent.ConvertTokens();
        action?.Finish();
        if (reward is not null)
            await ShowAsync(tokensCount, reward, cancellation);
    }

    /// <summary>Until the player closes it.</summary>
    public async Task ShowAsync(int tokensCount, ITokensShopItemData reward, CancellationToken cancellation)
    {
        if (cancellation.IsCancellationRequested)
            return;
        // Each showing needs a source of its own, as a completed one would end the next wait at
        // once.
        _end = new TaskCompletionSource();
        _uncounted = _tokens.Uncount([new Transaction(reward.TokenId, reward.Amount)]);
        SceneObject.SetActive(true);
        _closeButton.Interactable = false;
        _reward.SceneObject.SetActive(false);
        _reward.SetData(new DataProvider(new TokenAmountById(reward.TokenId, reward.Amount)));
        _converterShow.CreateTweenSequence(Transform).Play(0);
        await Count(tokensCount, cancellation);
        // After the run-down the full number returns, to stand beside the reward it was exchanged
        // for.
        _counter.Value = $"{tokensCount}";
        _rewardShow.CreateTweenSequence(_counter.Transform).Play(0);
        _reward.SceneObject.SetActive(true);
        _rewardShow.CreateTweenSequence(_reward.Transform).Play(0);
        _closeButton.Interactable = true;
        await _end.Task.WaitAsync(cancellation);
        // A cancelled wait never gets here; OnDestroy then passes the list to Count, without a
        // target.
        _tokens.Count(_uncounted, _reward.Transform);
        await _converterHide.PlayAsync(Transform, cancellation);
        cancellation.ThrowIfCancellationRequested();
        SceneObject.SetActive(false);
    }

    protected override void OnWake() => _closeButton.Clicked += () =>
    {
        _closeButton.Interactable = false;
        _end?.TrySetResult();
    };

    protected override void OnDestroy() => _tokens?.Count(_uncounted);

    private async Task Count(int tokensCount, CancellationToken cancellation)
    {
        _counter.Value = $"{tokensCount}";
        await Wait.Seconds(SecondsUntilCount, cancellation: cancellation);
        for (var time = 0f; time < SecondsOfCount; time += GameTime.Delta)
        {
            // Rounding up keeps a positive count at 1 or more during the loop: 10 tokens at 0.25
            // of 0.5 seconds give 10 * 0.5, so 5.
            _counter.Value = $"{(int)MathF.Ceiling(tokensCount * (1 - time / SecondsOfCount))}";
            await Wait.NextUpdate();
            // NextUpdate is given no token, so cancellation is checked by hand before the counter
            // is touched again.
            cancellation.ThrowIfCancellationRequested();
        }
    }
}
