using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The rules of a race.</summary>
public sealed class RaceInfoWindow : Component, IDataConsumer
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private LevelPointsView _points = null!;
    [Authored] private Text _prizes = null!;

    /// <summary>With the number of places that win something.</summary>
    [Authored] private string _prizesKey = "";

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<RaceAction>() is not { } race)
            return;
        _points.Show(race.GetLevelRewardAmountByComplexity);
        _prizes.Value = _localization.Format(_prizesKey, race.PrizesCount);
    }
}
