using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>A full chest comes forward, opens, and shows what it gave, until the player goes on.</summary>
public sealed class DailyQuestRewardView : Component
{
    private const float SecondsUntilOpening = 0.35f;

    [Authored] private ChestSkeletonView _chest = null!;
    [Authored] private SceneObject _items = null!;
    [Authored] private Button _continue = null!;

    private TaskCompletionSource? _end;

    public async Task ShowAsync(TokensChestType chestType, IReadOnlyList<TokenAmountById> rewards, CancellationToken cancellation)
    {
        SceneObject.SetActive(true);
        _continue.SceneObject.SetActive(false);
        _items.SetActive(false);
        _chest.SetSkin(chestType);
        _chest.PlayShowAnimation();
        await Wait.Seconds(SecondsUntilOpening, cancellation: cancellation);
        _chest.PlayOpenAnimation();
        _items.SetActive(true);
        _items.GetComponent<IDataListConsumer>()!.SetData([.. rewards.Select(reward => new Transaction(reward.TokenId, reward.Amount))], null);
        _continue.SceneObject.SetActive(true);
        _end = new TaskCompletionSource();
        await _end.Task.WaitAsync(cancellation);
        SceneObject.SetActive(false);
    }

    protected override void OnWake() => _continue.Clicked += () => _end?.TrySetResult();
}
