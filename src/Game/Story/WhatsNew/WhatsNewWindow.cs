using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Community.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.WhatsNew.Impl;

/// <param name="StepTime">Seconds for which the window was open.</param>
public sealed record OnDlgWhatsNewSignal(int StepTime, IReadOnlyList<TapData> TapInfo, string Result);

/// <summary>Tells the news of a version, and gives a little something to those who go on.</summary>
public sealed class WhatsNewWindow : FrameworkBehaviour<ITokens>
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _continueButton = null!;
    [Authored] private WhatsNewPromoButton _promoButton = null!;
    [Authored, TokenId] private TokenId _receivedTokenId = default;
    [Authored] private int _receivedTokenAmount = 0;
    [Authored] private SceneObject _tokenRewardRoot = null!;

    private ITransaction? _reward;

    protected override void OnStart() => _continueButton.Clicked += OnContinueButton;

    /// <summary>The counters must hear of the reward, whatever became of the window.</summary>
    protected override void OnDestroy()
    {
        if (_reward is not null)
            _tokens.CarryOut(_reward);
    }

    private void OnContinueButton()
    {
        if (_promoButton.IsPromoRewardGrantPending)
            return;
        _continueButton.Interactable = false;
        _signalBus.Fire(new OnDlgWhatsNewSignal(
            GetComponent<AnalyticsStepTimeGetter>()?.GetStepTime() ?? 0, GetComponent<AnalyticsTapInfoGetter>()?.GetTapInfo() ?? [], "close"));
        // Paid, noted and saved at once, or a game that is closed now would pay again.
        var reward = _tokens.CreateTransaction((int)_receivedTokenId, _receivedTokenAmount, "whats_new");
        _reward = reward;
        var save = _saveStateProvider.GetSave();
        save.NeedShowWhatsNewDialog = false;
        _saveStateProvider.Save(save);
        _tokenRewardRoot.SetActive(false);
        _reward = null;
        _tokens.CarryOut(reward, new DataProvider(_tokenRewardRoot.Transform, new OnTransactionCompletedCallback(Close)));
    }

    private void Close()
    {
        if (!IsDestroyed)
            GetComponent<IView>()?.Hide();
    }
}
