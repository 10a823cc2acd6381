using Orvat.Framework;

namespace Orvat.DeveVudodad.Tutorials;

/// <summary>Darkens the screen for lessons, and knows how players fare with them.</summary>
public interface ITutorial : IModule
{
    /// <summary>Whether the player has had a lesson since they came here. A second one would be too much.</summary>
    bool WasLessonGiven { get; }

    TutorialBlackScreenAnalyticsData GetBlackScreenAnalyticsData();
}
