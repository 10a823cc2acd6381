using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>What a step of an event has brought comes forward, out of its chest if there are several things, until the player goes on.</summary>
public class RewardOverlay : Component
{
    private const float SecondsUntilOpening = 0.35f;

    [Authored] private ChestSkeletonView _chest = null!;
    [Authored] private SceneObject _items = null!;
    [Authored] private Button _continue = null!;

    /// <summary>A chest's way from its place in the window to the middle.</summary>
    [Authored] private ITweenSequenceData? _chestFlight = null;

    private TaskCompletionSource? _end;

    /// <summary>Without a chest the reward comes by itself.</summary>
    /// <param name="place">Where the chest stood until now, if the window shows it.</param>
    public async Task ShowAsync(
        TokensChestType chestType, IReadOnlyList<TokenAmountById> rewards, CancellationToken cancellation, Transform? place = null)
    {
        _end = new TaskCompletionSource();
        SceneObject.SetActive(true);
        _continue.SceneObject.SetActive(false);
        _items.SetActive(false);
        _chest.SceneObject.SetActive(chestType != TokensChestType.NonChest);
        if (chestType != TokensChestType.NonChest)
        {
            _chest.SetSkin(chestType);
            if (place is null || _chestFlight is null)
                _chest.PlayShowAnimation();
            else
                await _chestFlight.FlyAsync(_chest.Transform, place.Position, _chest.Transform.Position, cancellation);
            await Wait.Seconds(SecondsUntilOpening, cancellation: cancellation);
            _chest.PlayOpenAnimation();
        }
        _items.SetActive(true);
        _items.GetComponent<IDataListConsumer>()!.SetData([.. rewards.Select(reward => new Transaction(reward.TokenId, reward.Amount))], null);
        _continue.SceneObject.SetActive(true);
        await _end.Task.WaitAsync(cancellation);
        SceneObject.SetActive(false);
    }

    protected override void OnWake() => _continue.Clicked += () => _end?.TrySetResult();
}
