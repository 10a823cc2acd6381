using Orvat.DeveVudodad.Quests.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>Starts the next level, but not once the contest of its window is over.</summary>
public sealed class TournamentOpenLevelStartButtonComponent : OpenLevelStartButtonComponent
{
    protected override void OnPlayButtonClickHandler()
    {
        if (SceneObject.GetComponentInParents<TournamentActionWindow>()?.Action is not { IsTimerFinished: true })
            base.OnPlayButtonClickHandler();
    }
}
