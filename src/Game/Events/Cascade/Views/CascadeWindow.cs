using Engine.UI;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>The ladder of the event, from which the player takes what is reached.</summary>
public sealed class CascadeWindow : FrameworkBehaviour<ICascade>, IDataConsumer
{
    [Inject] private ICascade _cascade = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private Text _title = null!;
    [Authored] private Text _description = null!;
    [Authored] private string _descriptionLocalKey = "";
    [Authored] private string _allCollectedDescriptionLocalKey = "";
    [Authored] private SceneObject _stagesContainer = null!;
    [Authored] private SceneObject _stageTemplate = null!;
    [Authored] private Button _infoButton = null!;
    [Authored] private TimerCounter _timerCounter = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<BaseLiveOpsAction>() is not { } action)
            return;
        _timerCounter.Init(action.Timer);
        _timerCounter.StartTimer();
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        var state = _cascade.GetState();
        _title.Value = _localization.GetText(_cascade.NameLocalKey);
        var missing = state.GetTargetProgressByCollectedPoints(state.Collected) - state.Collected;
        _description.Value = missing > 0 ? _localization.Format(_descriptionLocalKey, missing) : _localization.GetText(_allCollectedDescriptionLocalKey);
        for (var index = 0; index < state.Steps.Count; index++)
            _instantiator.Create(_stageTemplate, _stagesContainer).RequireComponent<CascadeStageElement>().Init(index, state);
        _infoButton.Clicked += ShowInfo;
        _cascade.UpdateViewedRewards();
        _cascade.ResetAddToCollectedInWindow();
    }

    private void ShowInfo() =>
        _cascade.ShowInfoWindow(new OfferWindowAnalyticsData("cascade", "info"), needWaitForViewStackRelease: false, hidePreviousView: true, LayersId.Main).Forget();
}
