using Orvat.DeveVudodad.Quests.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>Starts the next level. Where the window was opened for a contest that is over, the same button leads to the prize.</summary>
public sealed class TournamentOpenLevelStartButtonComponent : OpenLevelStartButtonComponent
{
    protected override void OnPlayButtonClickHandler()
    {
        if (SceneObject.GetComponentInParents<TournamentActionWindow>() is not { IsComplete: true })
            base.OnPlayButtonClickHandler();
    }
}
