using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Comes with each rank that is reached.</summary>
public sealed class WeeklyContestCompleteStageView : FrameworkBehaviour<IWeeklyContestModel>, IDataConsumer
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private WeeklyContestCompleteStageViewConfig _config = null!;
    [Authored] private Image _shieldImage = null!;
    [Authored] private Text _stageText = null!;
    [Authored] private Text _stageDescriptionText = null!;
    [Authored] private string _stageTextLocalKey = "";
    [Authored] private string _stageDescriptionLocalKey = "";

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<WeeklyContestStageData>() is not { } stage)
            return;
        var view = _config.CompleteStageViewsData[_weeklyContestModel.StagesData.ToList().IndexOf(stage)];
        var name = _localization.GetText(view.StageLocalKey);
        _shieldImage.Sprite = view.ShieldSprite;
        _stageText.Value = _localization.Format(_stageTextLocalKey, name);
        _stageDescriptionText.Value = _localization.Format(_stageDescriptionLocalKey, name);
    }
}
