using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>Asks, and lets the gift for a yes fly to its counter before it closes.</summary>
public sealed class PushNotificationsPermissionWindow : FrameworkBehaviour<PushNotificationsPermissionFlow>, IDataConsumer
{
    [Inject] private PushNotificationsPermissionFlow _permissionFlow = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Button _enableButton = null!;
    [Authored] private Button _closeButton = null!;
    [Authored] private SceneObject _rewardContainer = null!;
    [Authored] private Image _rewardImage = null!;
    [Authored] private Text _rewardAmountText = null!;
    [Authored] private Text _descriptionText = null!;
    [Authored, LocalizationKey] private string _rewardDescriptionLocalKey = "";
    [Authored, LocalizationKey] private string _defaultDescriptionLocalKey = "";
    [Authored] private Text _buttonText = null!;
    [Authored, LocalizationKey] private string _getRewardLocalKey = "";
    [Authored, LocalizationKey] private string _allowLocalKey = "";

    private PushNotificationsPermissionWindowData? _data;
    private bool _isAnswered;

    public void SetData(IDataProvider? dataProvider) => _data = dataProvider?.GetData<PushNotificationsPermissionWindowData>();

    protected override void OnStart()
    {
        _enableButton.Clicked += EnableNotifications;
        _closeButton.Clicked += RejectNotifications;
        var isRewardAvailable = _data is { IsRewardAvailable: true };
        _rewardContainer.SetActive(isRewardAvailable);
        _descriptionText.Value = _localization.GetText(isRewardAvailable ? _rewardDescriptionLocalKey : _defaultDescriptionLocalKey);
        _buttonText.Value = _localization.GetText(isRewardAvailable ? _getRewardLocalKey : _allowLocalKey);
        if (_data is null)
            return;
        _rewardImage.Sprite = _tokens.GetTokenById(_data.Reward.TokenId)?.Icon;
        _rewardAmountText.Value = $"+{_data.Reward.Amount}";
    }

    private void EnableNotifications()
    {
        if (_isAnswered || _data is null)
            return;
        _isAnswered = true;
        _enableButton.Interactable = false;
        if (_permissionFlow.Accept(_data) is { } reward)
        {
            _rewardContainer.SetActive(false);
            // Whatever becomes of the window, the counter follows.
            _tokens.CarryOut(reward, new DataProvider(_rewardImage.Transform, new OnTransactionCompletedCallback(Hide)));
        }
        else
        {
            Hide();
        }
    }

    private void RejectNotifications()
    {
        if (_isAnswered)
            return;
        _isAnswered = true;
        _permissionFlow.Reject();
        Hide();
    }

    private void Hide()
    {
        if (!IsDestroyed)
            GetComponent<IView>()?.Hide();
    }
}
