/*
 * Shows one community page with its picture and reward, and runs what happens after a tap on its
 * button. SetData has to bring the channel before OnStart, which fills the widgets once and leaves
 * them as they are without one. The tap starts Subscribe, which keeps the paid reward in
 * _transaction until it is carried out, either there with the flight or in OnDestroy without it.
 * Finish ends the flow, with or without a reward.
 */
using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Community.Impl;

/// <summary>Tells of a page, opens it, and lets the gift fly when the player is back.</summary>
public sealed class PromoWindow : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _title = null!;
    [Authored] private Text _description = null!;
    [Authored] private Image _picture = null!;
    [Authored] private SceneObject _reward = null!;
    [Authored] private Image _rewardImage = null!;
    [Authored] private Text _rewardAmountText = null!;
    [Authored] private Button _button = null!;
    [Authored] private Button _closeButton = null!;
    [Authored] private OuterTapFocus _outerTapFocus = null!;

    private ICommunityPromoChannel? _promoChannel;
    /// <summary>
    /// What channel.Subscribe returned, kept until the counters are told of it. Null means there is
    /// nothing to carry out.
    /// </summary>
    private ITransaction? _transaction;

    /// <summary>The gift has reached its counter.</summary>
    public event Action? OnSubscribeFlowFinished;

    public void SetData(IDataProvider? dataProvider) => _promoChannel = dataProvider?.GetData<ICommunityPromoChannel>();

    protected override void OnStart()
    {
        if (_promoChannel is null)
            return;
        _title.Value = _localization.GetText(_promoChannel.Name);
        _description.Value = _localization.GetText(_promoChannel.Description);
        _picture.Sprite = _promoChannel.Sprite;
        _reward.SetActive(!_promoChannel.IsSubscribed);
        _rewardImage.Sprite = _tokens.GetTokenById(_promoChannel.Reward.TokenId)?.Icon;
        _rewardAmountText.Value = $"+{_promoChannel.Reward.Amount}";
        _button.Clicked += () => Subscribe(_promoChannel).Forget();
    }

    /// <summary>The counters must hear of the gift, whatever became of the window.</summary>
    protected override void OnDestroy()
    {
        if (_transaction is not null)
            _tokens.CarryOut(_transaction);
    }

    private async Task Subscribe(ICommunityPromoChannel channel)
    {
        // Nothing here enables the button again, so one window subscribes at most once.
        _button.Interactable = false;
        // It is paid before the page opens: nobody knows whether the player comes back.
        _transaction = channel.Subscribe();
        if (!await channel.OpenLink(DestroyToken))
            _description.Value = _localization.GetText("community_copied");
        (_closeButton.Interactable, _outerTapFocus.IsOuterTapForbidden) = (false, true);
        if (_transaction is { } reward)
        {
            // Cleared before the flight starts, so that OnDestroy doesn't carry out the same
            // reward again if the window goes away meanwhile.
            _transaction = null;
            _reward.SetActive(false);
            _tokens.CarryOut(reward, new DataProvider(_rewardImage.Transform, new OnTransactionCompletedCallback(Finish)));
        }
        else
        {
            Finish();
        }
    }

    private void Finish()
    {
        // The flight can end after the window is gone, and then neither its widgets nor its
        // listeners are touched.
        if (IsDestroyed)
            return;
        OnSubscribeFlowFinished?.Invoke();
        (_closeButton.Interactable, _outerTapFocus.IsOuterTapForbidden) = (true, false);
        // The text shown doubles as the record of how the link went: after a copied link the
        // window stays, so that the message can be read.
        if (_description.Value != _localization.GetText("community_copied"))
            GetComponent<IView>()?.Hide();
    }
}
