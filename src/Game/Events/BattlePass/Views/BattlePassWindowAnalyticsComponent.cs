using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.LiveOps.Impl.Signals;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Analytics.Impl;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Tells once how the player left the row of gifts.</summary>
public sealed class BattlePassWindowAnalyticsComponent : Component, IDataConsumer
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IAnalyticsRemoteConfig _analyticsRemoteConfig = null!;

    [Authored] private Button _closeButton = null!;
    [Authored] private Button _buyButton = null!;
    [Authored] private Button _helpButton = null!;

    private BattlePassAction _battlePassAction = null!;
    private OfferWindowAnalyticsData? _origin;
    private FpsMeasurementObject _fpsMeasurementObject = null!;
    private string _exit = "unknown";
    private int _collectedGoldRewardsCount;
    private int _collectedFreeRewardsCount;
    private int _helpClicksCount;
    private bool _isBuyClicked;
    private bool _wasTutorialActiveOnSetData;

    public void SetData(IDataProvider? dataProvider)
    {
        _battlePassAction = dataProvider!.GetData<BattlePassAction>()!;
        _origin = dataProvider.GetData<OfferWindowAnalyticsData>();
        _wasTutorialActiveOnSetData = _battlePassAction.IsTutorialActive;
        _battlePassAction.OnRewardCollectedEvent += OnRewardCollected;
    }

    protected override void OnWake()
    {
        _fpsMeasurementObject = new FpsMeasurementObject(_analyticsRemoteConfig);
        _closeButton.Clicked += () => _exit = "close";
        _buyButton.Clicked += () => _isBuyClicked = true;
        _helpButton.Clicked += () => _helpClicksCount++;
    }

    protected override void OnDestroy()
    {
        _battlePassAction.OnRewardCollectedEvent -= OnRewardCollected;
        _signalBus.Fire(new DlgBattlePassSignal(
            _origin?.From ?? "", _origin?.FromDetails ?? "", _wasTutorialActiveOnSetData, WindowVisit.Take(SceneObject), _exit, _isBuyClicked,
            _fpsMeasurementObject.GetFpsData(), _helpClicksCount, _battlePassAction.IsPurchased, $"{_battlePassAction.Track.CurrentStage}",
            $"{_collectedFreeRewardsCount}_{_collectedGoldRewardsCount}", _battlePassAction.GetCalendarActionName()));
    }

    private void OnRewardCollected(BattlePassBundle bundle)
    {
        if (bundle.IsGold)
            _collectedGoldRewardsCount++;
        else
            _collectedFreeRewardsCount++;
    }
}
