using Engine.UI;
using Orvat.Framework.OrvatTween.Impl;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>The card of a fact.</summary>
public sealed class CharacterFact : Component
{
    /// <summary>Marks what was read before.</summary>
    [Authored] private SceneObject _check = null!;
    [Authored] private CanvasGroup _newNotificationCanvasGroup = null!;
    [Authored] private Text _text = null!;
    [Authored] private CanvasGroup _textCanvasGroup = null!;
    [Authored] private List<TweenDelayedPlayer> _tweenDelayedItemShow = [];
    [Authored] private List<TweenDelayedPlayer> _tweenDelayedNewShow = [];
    [Authored] private float _textShowingDelay = 0.1f;
    [Authored] private float _newNotificationShowingDelay = 0.3f;

    public void InstantShow(string text)
    {
        SetText(text, isNew: false);
        _textCanvasGroup.Alpha = 1;
    }

    public void InstantHide()
    {
        StopTweens();
        _check.SetActive(false);
        _newNotificationCanvasGroup.Alpha = 0;
        _textCanvasGroup.Alpha = 0;
    }

    /// <param name="text">The fact.</param>
    /// <param name="onShown">Called when the fact can be read.</param>
    public void Show(string text, Action onShown)
    {
        SetText(text, isNew: true);
        Play(_tweenDelayedItemShow, _textCanvasGroup, _textShowingDelay, null);
        Play(_tweenDelayedNewShow, _newNotificationCanvasGroup, _newNotificationShowingDelay, onShown);
    }

    protected override void OnDestroy() => StopTweens();

    private static void Play(List<TweenDelayedPlayer> players, CanvasGroup target, float delay, Action? onComplete)
    {
        foreach (var player in players)
            player.PlayWithDelay(target.Transform, delay, false, player == players[^1] ? onComplete : null);
    }

    private void SetText(string text, bool isNew)
    {
        _text.Value = text;
        _check.SetActive(!isNew);
        _newNotificationCanvasGroup.SceneObject.SetActive(isNew);
    }

    private void StopTweens()
    {
        foreach (var player in _tweenDelayedItemShow.Concat(_tweenDelayedNewShow))
            player.StopTweens();
    }
}
