using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Says how many tokens are missing for the next rank, or which one was the last.</summary>
public sealed class WeeklyContestTargetText : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private WeeklyContestCompleteStageViewConfig _config = null!;
    [Authored] private Text _targetText = null!;
    [Authored] private string _targetTextLocalKey = "";
    [Authored] private string _reachStatusFormatLocalKey = "";

    /// <param name="tokens">As many as the player sees.</param>
    public void Show(int tokens)
    {
        var stage = _weeklyContestModel.GetStageData(tokens)!;
        var name = _localization.GetText(_config.CompleteStageViewsData[_weeklyContestModel.StagesData.ToList().IndexOf(stage)].StageLocalKey);
        _targetText.Value = tokens < _weeklyContestModel.MaxPossibleTokens
            ? _localization.Format(_targetTextLocalKey, stage.TargetProgress - tokens, name)
            : _localization.Format(_reachStatusFormatLocalKey, name);
    }
}
