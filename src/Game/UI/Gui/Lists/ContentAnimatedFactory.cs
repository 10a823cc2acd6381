using Orvat.Framework.OrvatTween;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets its items come one after another each time the list appears.</summary>
public sealed class ContentAnimatedFactory : ContentFactory
{
    [Authored] private float _showDelay = 0;
    [Authored] private float _delayBetweenShowingItems = 0;
    [Authored] private List<ITweenDelayedPlayer> _tweenDelayedPlayersShow = [];

    private CancellationTokenSource? _showing;

    protected override void OnEnable()
    {
        _showing = new CancellationTokenSource();
        ShowItems(_showing.Token).Forget();
    }

    protected override void OnDisable() => _showing?.Cancel();

    private async ValueTask ShowItems(CancellationToken cancellation)
    {
        var delay = _showDelay;
        // The first time they have yet to be made; later they wait for their turn unseen.
        if (Items is null)
        {
            await Wait.Seconds(delay, cancellation: cancellation);
            delay = 0;
        }
        foreach (var item in Items ?? [])
        {
            if (item.Exists())
                foreach (var player in _tweenDelayedPlayersShow)
                    player.PlayWithDelay(item.Transform, delay, true, null);
            delay += _delayBetweenShowingItems;
        }
    }
}
