using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Plays the hints of a goal in one place.</summary>
public interface IMatch3Hint
{
    HintType Type { get; }

    void PlayHint(BaseLevelGoal goal, Action? onPlayedCallback);

    void StopAllHints();
}
