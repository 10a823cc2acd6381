using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.Framework;
using Orvat.Framework.Localization;
using R3;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>Offers the next level again to a player who closed its window.</summary>
public sealed class RoadPlayButton : FrameworkBehaviour<RoadGuide>
{
    [Inject] private RoadGuide _guide = null!;
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject] private ILocalization _localization = null!;
    [Authored] private Text _label = null!;

    /// <summary>A format with one place, for the level's number.</summary>
    [Authored] private string _labelKey = "";

    protected override void OnStart()
    {
        SceneObject.RequireComponent<Button>().Clicked += _guide.OfferLevel;
        _localization.GetLocalizedReactiveProperty(_labelKey)
            .CombineLatest(_levelsChart.MainGameStage, (format, stage) => string.Format(format, stage))
            .Subscribe(text => _label.Value = text)
            .AddTo(this);
    }
}
