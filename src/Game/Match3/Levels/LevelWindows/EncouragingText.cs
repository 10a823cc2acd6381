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

    /// <summary>The share of all targets from which on it was close.</summary>
    [Authored] private float _nearlyShare = 0.8f;

    public void SetData(IDataProvider? dataProvider)
    {
        var goals = (dataProvider?.GetData<ILevelSession>() ?? _match3Module.LevelSession.Value)?.Goals ?? [];
        int[] missing = [.. goals.Select(goal => goal.LevelGoal.Total - goal.Counter.CurrentValue).Where(count => count > 0)];
        if (_fewKey.Length > 0 && missing is [var few] && few <= _few)
            _text.Text = _localization.Format(_fewKey, few);
        else
            _text.UpdateLocaleKey(goals.Length > 0 && missing.Sum() <= (1 - _nearlyShare) * goals.Sum(goal => goal.LevelGoal.Total) ? _nearlyKey : _usualKey);
    }
}
