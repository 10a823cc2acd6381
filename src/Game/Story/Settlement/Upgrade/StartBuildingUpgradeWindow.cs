using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Says what an upgrade costs and brings, and takes the coins for it.</summary>
public sealed class StartBuildingUpgradeWindow
    : FrameworkBehaviour<SettlementModule>, IDataConsumer, IDataConsumer<IUpgradeBuildingBalance>, IDataConsumer<SettlementCharacterUpgradeData>
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private SettlementModule _settlement = null!;
    [Inject] private SettlementResourcesProvider _resources = null!;
    [Inject] private SettlementCharacters _characters = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ISettlementUpgradeProcess _upgradeProcess = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private SettlementProgressBar _progressBar = null!;

    [Authored] private Text title = null!;
    [Authored] private Text description = null!;
    [Authored] private Text price = null!;
    [Authored] private Text reward = null!;
    [Authored] private Image characterIcon = null!;
    [Authored] private Image before = null!;
    [Authored] private Image after = null!;
    [Authored] private BubbleHint? noCoinsHint = null;
    [Authored] private IInitializableView? attachedView = null;
    [Authored] private Button startUpgradeButton = null!;

    private IUpgradeBuildingBalance? _upgrade;
    private IViewResolvePromise? _promise;
    private bool _isPaid;

    /// <summary>The upgrade is paid.</summary>
    public event Action? OnStartNewUpgradeProcess;

    public ISettlementBuilding? Building => _upgrade;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<IUpgradeBuildingBalance>() is { } upgrade)
            SetData(upgrade);
        _promise = dataProvider?.GetData<IViewResolvePromise>();
        if (dataProvider?.GetData<SettlementCharacterUpgradeData>() is { } texts)
            SetData(texts);
        Listen(false);
        Listen(true);
    }

    public void SetData(IUpgradeBuildingBalance data)
    {
        _upgrade = data;
        price.Value = data.Price.ToString(CultureInfo.InvariantCulture);
        reward.Value = string.Create(CultureInfo.InvariantCulture, $"+ {data.ProgressValue}");
        before.Sprite = _assets.GetAsset(_resources.GetPicture(data.BuildingId, data.BuildingStateId - 1));
        after.Sprite = _assets.GetAsset(_resources.GetPicture(data.BuildingId, data.BuildingStateId));
        _progressBar.ShowFutureProgress(data.ProgressValue);
    }

    public void SetData(SettlementCharacterUpgradeData data)
    {
        if (data.UpgradeTitleLocaleKey.Length > 0)
            title.Value = _localization.GetText(data.UpgradeTitleLocaleKey);
        if (data.UpgradeStartDescLocaleKey.Length > 0)
            description.Value = _localization.GetText(data.UpgradeStartDescLocaleKey);
        if (_characters.GetSettlementCharacterData(data.SettlementCharacterId)?.CharacterIcon is { } icon)
            characterIcon.Sprite = icon;
    }

    protected override void OnWake()
    {
        base.OnWake();
        attachedView ??= SceneObject.RequireComponent<IInitializableView>();
    }

    /// <summary>An upgrade that was only looked at leaves no trace in the bar.</summary>
    protected override void OnDestroy()
    {
        if (!_isPaid)
            _progressBar.OrNone()?.HideFutureProgress();
    }

    private void Listen(bool isListening)
    {
        if (isListening)
            startUpgradeButton.Clicked += OnStartClicked;
        else
            startUpgradeButton.Clicked -= OnStartClicked;
    }

    private void OnStartClicked()
    {
        Listen(false);
        if (_upgrade is null || !_settlement.IsEnoughResourcesToUpgradeBuilding(_upgrade.BuildingId))
        {
            noCoinsHint?.ShowBubbleHintManually();
            Listen(true);
            return;
        }
        _isPaid = true;
        PayAndStart(_upgrade);
        if (_promise is null)
            attachedView?.Hide();
        else
            _promise.TrySetResult();
    }

    /// <summary>In one go: whenever the game is saved, the player has either the coins or the upgrade.</summary>
    private void PayAndStart(IUpgradeBuildingBalance upgrade)
    {
        var payment = _tokens.CreateTransaction(_resources.PriceTokenId, -upgrade.Price, upgrade.GetAnalyticsId());
        _tokens.CarryOut(payment);
        Guarded.Tell(OnStartNewUpgradeProcess);
        _upgradeProcess.StartUpgradeProcess(upgrade);
    }
}
