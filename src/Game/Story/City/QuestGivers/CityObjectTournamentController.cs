/*
 * Gives an object of the city the tournament as its task if that has started by the time the
 * object wakes. If not, _bubble stays null and later visibility calls do nothing.
 */
using Orvat.Framework;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Lets the league's bubble float over an object of the city.</summary>
public sealed class CityObjectTournamentController : FrameworkBehaviour<IChampionsTournament>
{
    [Inject] private IChampionsTournament _championsTournament = null!;

    private IGoalQuestGiverBubbleController? _bubble;

    public void UpdateBubbleViewVisibility(bool isVisible) => _bubble?.UpdateBubbleViewVisibility(isVisible);

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null || !_championsTournament.HasStarted)
            return;
        _bubble = SceneObject.RequireComponent<IGoalQuestGiverBubbleController>();
        // This only sets the task; the bubble waits for UpdateBubbleViewVisibility(true).
        _bubble.SetTournament();
    }
}
