using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>What a stop on the tour pays, under the stop's number.</summary>
public sealed class JuuskoRewardWindow : Component
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private RewardOverlay _overlay = null!;
    [Authored] private Text _countText = null!;

    /// <summary>With a place for the number.</summary>
    [Authored] private string _countTextLocalKey = "";

    public Task ShowCollectRewardAsync(int stage, IReadOnlyList<TokenAmountById> rewards, CancellationToken cancellation, Transform origin)
    {
        ChangeTextStage(stage);
        return _overlay.ShowAsync(rewards.Count == 1 ? TokensChestType.NonChest : TokensChestType.BpChest6, rewards, cancellation, origin);
    }

    /// <summary>Whatever else comes forward here has no number.</summary>
    public void ChangeTextStage(int? stage) => _countText.Value = stage is { } number ? _localization.Format(_countTextLocalKey, number + 1) : "";
}

/// <summary>Crystals that lay on a field, or all that was in a chest.</summary>
public sealed class JuuskoRewardTokensView : Component
{
    [Authored] private RewardOverlay _overlay = null!;
    [Authored] private JuuskoRewardWindow _title = null!;

    public Task ShowCollectRewardAsync(IReadOnlyList<ITransaction> rewardTransactions, TokensChestType chest, CancellationToken cancellation, Transform origin)
    {
        _title.ChangeTextStage(null);
        return _overlay.ShowAsync(
            chest, [.. rewardTransactions.Select(transaction => new TokenAmountById(transaction.TokenId, transaction.Value))], cancellation, origin);
    }
}

/// <summary>Soup gives new strength: tells how many dice more there are. When the player goes on, they fly to the others.</summary>
public sealed class JuuskoRewardDiceView : Component
{
    [Authored] private Button _closeButton = null!;
    [Authored] private Text _countText = null!;
    [Authored] private Transform _dice = null!;
    [Authored] private Transform _flyingDice = null!;
    [Authored] private Transform _diceCounter = null!;
    [Authored] private ITweenSequenceData _flyTween = null!;

    private TaskCompletionSource? _end;

    public async Task ShowCollectRewardAsync(int count, CancellationToken cancellation)
    {
        _end = new TaskCompletionSource();
        _countText.Value = $"x{count}";
        var view = SceneObject.RequireComponent<AbstractViewAsync>();
        view.Show().Forget();
        await _end.Task.WaitAsync(cancellation);
        var from = _dice.Position;
        view.Hide().Forget();
        _flyingDice.SceneObject.SetActive(true);
        await _flyTween.FlyAsync(_flyingDice, from, _diceCounter.Position, cancellation);
        cancellation.ThrowIfCancellationRequested();
        _flyingDice.SceneObject.SetActive(false);
    }

    protected override void OnWake() => _closeButton.Clicked += () => _end?.TrySetResult();
}
