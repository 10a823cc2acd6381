using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Tells something of the race of the day on any screen, also of one that begins meanwhile.</summary>
public abstract class DailyTournamentLabel : FrameworkBehaviour<LiveOpsActionsLauncher>
{
    [Inject] private LiveOpsActionsLauncher _launcher = null!;

    /// <param name="race">None while no race runs.</param>
    protected abstract void Show(DailyTournamentAction? race);

    protected override void OnEnable()
    {
        if (_launcher is null)
            return;
        _launcher.OnActionLaunched += OnActionLaunched;
        Show(_launcher.GetLaunchedLiveOpsAction<DailyTournamentAction>());
    }

    protected override void OnDisable() => _launcher?.OnActionLaunched -= OnActionLaunched;

    private void OnActionLaunched(BaseLiveOpsAction action)
    {
        if (action is DailyTournamentAction race)
            Show(race);
    }
}

/// <summary>How long it goes on.</summary>
public sealed class DailyTournamentTimer : DailyTournamentLabel
{
    [Inject] private ILocalization _localization = null!;

    /// <summary>Before the first race, and from the end of one to the next.</summary>
    [Authored] private string _noRaceKey = "crown_soon";

    protected override void Show(DailyTournamentAction? race)
    {
        var counter = SceneObject.RequireComponent<TimerCounter>();
        if (race is null)
        {
            SceneObject.RequireComponent<Text>().Value = _localization.GetText(_noRaceKey);
            return;
        }
        race.OnBeforeShowHud();
        counter.Init(race.Timer);
        counter.StartTimer();
    }
}

/// <summary>Where the player stands in it.</summary>
public sealed class DailyTournamentPlayerPosition : DailyTournamentLabel
{
    [Inject] private ILocalization _localization = null!;

    /// <summary>What the place stands in, if not alone.</summary>
    [Authored] private string _placeKey = "";

    private DailyTournamentAction? _race;

    protected override void Show(DailyTournamentAction? race)
    {
        Release();
        _race = race;
        race?.OnBoardChanged += ShowPlace;
        ShowPlace();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Release();
    }

    private void Release() => _race?.OnBoardChanged -= ShowPlace;

    private void ShowPlace()
    {
        var place = _race?.CurrentTournamentUserRank ?? "";
        SceneObject.RequireComponent<Text>().Value = _placeKey.Length > 0 ? string.Format(_localization.GetText(_placeKey), place.Length > 0 ? place : "-") : place;
    }
}
