using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Cheers whoever did not make it, and says that little was missing only where that is so.</summary>
public sealed class EncouragingText : FrameworkBehaviour<IMatch3Module>, IDataConsumer
{
    [Inject] private IMatch3Module _match3Module = null!;

    [Authored] private ILocalizationText _text = null!;
    [Authored, LocalizationKey] private string _usualKey = "";
    [Authored, LocalizationKey] private string _nearlyKey = "";

    /// <summary>The share of all targets from which on it was close.</summary>
    [Authored] private float _nearlyShare = 0.8f;

    public void SetData(IDataProvider? dataProvider)
    {
        var session = dataProvider?.GetData<ILevelSession>() ?? _match3Module.LevelSession.Value;
        _text.UpdateLocaleKey(session is not null && ShareOfTargets(session.Goals) >= _nearlyShare ? _nearlyKey : _usualKey);
    }

    private static float ShareOfTargets(ISessionLevelGoal[] goals)
    {
        var collected = goals.Sum(goal => Math.Min(goal.Counter.CurrentValue, goal.LevelGoal.Total));
        return collected / (float)Math.Max(1, goals.Sum(goal => goal.LevelGoal.Total));
    }
}
