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
        await Wait.Seconds(_showDelay, cancellation: cancellation);
        var delay = 0f;
        foreach (var item in Items ?? [])
        {
            if (item.Exists())
                foreach (var player in _tweenDelayedPlayersShow)
                    player.PlayWithDelay(item.Transform, delay, true, null);
            delay += _delayBetweenShowingItems;
        }
    }
}
