using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Localization.Impl;

namespace Orvat.HollinOfUsko.LiveOps;

/// <summary>The large button of a board. It leads to the levels that bring more tokens; once time is up, it plays those that are left.</summary>
public sealed class SpendTokensButton : OpenLevelStartButtonComponent
{
    [Authored] private LocalizationText _text = null!;
    [Authored] private string _spendLocaleKey = "";

    private BaseLiveOpsAction? _action;
    private ITokenEvent? _event;
    private Action? _spend;
    private bool _isSpending;

    /// <summary>Time is up, and there is still something to play.</summary>
    public bool IsSpending => _action is { IsTimerFinished: true } && _event is { TokensCount: > 0 };

    public void SetUp(BaseLiveOpsAction? action, ITokenEvent tokenEvent, Action spend) => (_action, _event, _spend) = (action, tokenEvent, spend);

    protected override void OnUpdate()
    {
        if (_isSpending == IsSpending)
            return;
        _isSpending = IsSpending;
        _text.UpdateLocaleKey(_isSpending ? _spendLocaleKey : _text.LocaleKey);
    }

    protected override void OnPlayButtonClickHandler()
    {
        if (IsSpending)
            _spend?.Invoke();
        else
            base.OnPlayButtonClickHandler();
    }
}
