using Engine.Reactive;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells how many coins the level has yielded so far.</summary>
public sealed class RewardBubbleHint : BubbleHint
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private Match3SceneSubmodule _match3 = null!;

    /// <summary>A format with one place.</summary>
    [Authored] private string _tokenLocaleKey = "";

    /// <summary>Seen while a booster is chosen.</summary>
    [Authored] private SceneObject? _disabledPanel = null;
    [Authored] private SceneObject? _disabledIcon = null;
    [Authored] private M3SoftCurrencyCounter _counter = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _match3.SelectedBoosterId.Subscribe(_ => ShowDisabled(_match3.IsBoosterSelected)).AddTo(this);
        _counter.OnVisuallyCollectedCountChanged += ShowCount;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _counter.OnVisuallyCollectedCountChanged -= ShowCount;
    }

    protected override void ShowBubbleHint()
    {
        ShowCount(_counter.VisuallyCollectedCoins);
        base.ShowBubbleHint();
    }

    private void ShowCount(int coins) => SetHintText(_localization.Format(_tokenLocaleKey, coins));

    private void ShowDisabled(bool isDisabled)
    {
        _disabledPanel?.SetActive(isDisabled);
        _disabledIcon?.SetActive(isDisabled);
    }
}
