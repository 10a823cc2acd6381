using System.Collections;
using Orvat.Framework.OrvatTween;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets rewards fly off one after another, most often to their counters.</summary>
public sealed class RewardGiver : Component
{
    [Authored] private ContentFactory _factory = null!;
    [Authored] private float _showDelay = 0;
    [Authored] private float _delayBetweenShowingItems = 0;
    [Authored] private Transform? _targetTransform = null;

    /// <summary>A reward is gone when the first of them ends.</summary>
    [Authored] private List<ITweenClipData> _tweenDelayedPlayersShow = [];

    public void InitializeReward<T>(T[] datas) => _factory.SetData(datas);

    public void ShowReward() => StartRoutine(ShowItems());

    /// <summary>Ends when the last reward is on its way.</summary>
    public async ValueTask ShowRewardAsync(CancellationToken cancellation)
    {
        var count = _factory.Items?.Count ?? 0;
        ShowReward();
        await Wait.Seconds(_showDelay + _delayBetweenShowingItems * count, cancellation: cancellation);
    }

    private IEnumerator ShowItems()
    {
        yield return new WaitSeconds(_showDelay);
        var delay = 0f;
        foreach (var item in _factory.Items ?? [])
        {
            if (item.Exists())
                StartFlight(item.Transform, delay);
            delay += _delayBetweenShowingItems;
        }
    }

    private void StartFlight(Transform item, float delay)
    {
        foreach (var data in _tweenDelayedPlayersShow)
        {
            var clip = data.CreateTweenClip(item);
            clip.SetFlightEnd(_targetTransform);
            clip.CreateTween().OnComplete(() => item.OrNone()?.SceneObject.Destroy()).Play(delay);
        }
    }
}
