/*
 * Animates the goods of a shop in step with the window's state and with changes of data. Showing
 * the window plays the show players over the items, and hiding it plays the hide players. New data
 * goes in at once if there is nothing to hide; otherwise it waits in _pendingUpdateData until the
 * update players have finished, and then replaces the items and shows them.
 */
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;
using R3;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Lets the goods come one after another with their window. New ones wait until the old ones have left.</summary>
public sealed class ShopContentAnimatedFactory : ShopContentFactory
{
    /// <summary>Seconds from one item to the next.</summary>
    [Authored] private float _showDelay = 0;
    [Authored] private float _hideDelay = 0;
    [Authored] private IInitializableView _tweenViewWindow = null!;
    [Authored] private List<ITweenDelayedPlayer> _tweenDelayedPlayersShow = [];
    [Authored] private List<ITweenDelayedPlayer> _tweenDelayedPlayersHide = [];
    [Authored] private List<ITweenDelayedPlayer> _tweenDelayedPlayersHideOnUpdate = [];

    private IDisposable? _viewSubscription;
    private IReadOnlyList<ShopFactoryData>? _pendingUpdateData;
    private bool _isHidingForUpdate;

    public override void SetData(IReadOnlyList<ShopFactoryData> data)
    {
        // Both tests matter: HideItemsBank calls back only from a player's end, so without players
        // or living items the new data would wait for ever.
        if (_tweenDelayedPlayersHideOnUpdate.Count == 0 || !Items.Any(item => item.Exists()))
        {
            ApplyDataAndShow(data);
            return;
        }
        // Data that comes during the hiding overwrites what was waiting, so only the latest is
        // applied, and the running animation is not started again.
        _pendingUpdateData = data;
        if (_isHidingForUpdate)
            return;
        _isHidingForUpdate = true;
        HideItemsBank(_tweenDelayedPlayersHideOnUpdate, OnHiddenForUpdate);
    }

    protected override void OnEnable() => _viewSubscription = _tweenViewWindow.State.Subscribe(state =>
    {
        // A window that hides in the middle of an update drops the waiting data and starts no
        // second hiding over the one that runs.
        if (state == ViewState.Showing)
            ShowItemsBank();
        else if (state == ViewState.Hiding && _isHidingForUpdate)
            CancelPendingUpdate();
        else if (state == ViewState.Hiding)
            HideItemsBank(_tweenDelayedPlayersHide);
    });

    protected override void OnDisable() => _viewSubscription?.Dispose();

    private void ApplyDataAndShow(IReadOnlyList<ShopFactoryData> data)
    {
        // The base ignores an empty list, so in that case the old items stay and are shown again.
        base.SetData(data);
        ShowItemsBank();
    }

    private void CancelPendingUpdate()
    {
        _pendingUpdateData = null;
        _isHidingForUpdate = false;
    }

    private void OnHiddenForUpdate()
    {
        // The data is taken out first, because CancelPendingUpdate clears the field. It is null
        // here if the window began to hide meanwhile, and then nothing is applied.
        var data = _pendingUpdateData;
        CancelPendingUpdate();
        if (!IsDestroyed && data is not null)
            ApplyDataAndShow(data);
    }

    private void ShowItemsBank()
    {
        var delay = 0f;
        foreach (var item in Items.Where(item => item.Exists()))
        {
            // Players of one item share its delay; only the next item starts later.
            foreach (var player in _tweenDelayedPlayersShow)
                player.PlayWithDelay(item.Transform, delay, true, null);
            delay += _showDelay;
        }
    }

    private void HideItemsBank(List<ITweenDelayedPlayer> players, Action? onComplete = null)
    {
        var delay = 0f;
        // Counts the animations still running, one for each pair of item and player: 3 items with
        // 2 players make 6, and the sixth end calls onComplete.
        var pending = 0;
        foreach (var item in Items.Where(item => item.Exists()))
        {
            foreach (var player in players)
            {
                pending++;
                player.PlayWithDelay(item.Transform, delay, false, () =>
                {
                    if (--pending == 0)
                        onComplete?.Invoke();
                });
            }
            delay += _hideDelay;
        }
    }
}
