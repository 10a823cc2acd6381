using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.Framework.Localization.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Cheers whoever did not make it, and says that little was missing only where that is so.</summary>
public sealed class EncouragingText : FrameworkBehaviour<IMatch3Module>, IDataConsumer
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private LocalizationText _text = null!;
    [Authored, LocalizationKey] private string _usualKey = "";
    [Authored, LocalizationKey] private string _nearlyKey = "";

    /// <summary>Has the number of missing things, which makes sense only where they are few and of one kind.</summary>
    [Authored, LocalizationKey] private string _fewKey = "";
    [Authored] private int _few = 5;

    /// <summary>The share of each target from which on it was close. A single thing is always little.</summary>
    [Authored] private float _nearlyShare = 0.8f;

    public void SetData(IDataProvider? dataProvider)
    {
        var goals = (dataProvider?.GetData<ILevelSession>() ?? _match3Module.LevelSession.Value)?.Goals ?? [];
        var isClose = goals.Length > 0 && goals.All(goal => CountMissing(goal) <= Math.Max(1, (1 - _nearlyShare) * goal.LevelGoal.Total));
        if (isClose && _fewKey.Length > 0 && goals.Select(CountMissing).Where(count => count > 0).ToList() is [var few] && few <= _few)
            _text.Text = _localization.Format(_fewKey, few);
        else
            _text.UpdateLocaleKey(isClose ? _nearlyKey : _usualKey);
    }

    private static int CountMissing(ISessionLevelGoal goal) => Math.Max(0, goal.LevelGoal.Total - goal.Counter.CurrentValue);
}
