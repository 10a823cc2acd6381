using Orvat.Framework;

namespace Orvat.DeveVudodad.Tutorials;

/// <summary>Darkens the screen for lessons, and knows how players fare with them.</summary>
public interface ITutorial : IModule
{
    /// <summary>Not after another lesson, nor where a new chapter begins: one of them is enough for a visit. Nor for who is on their way to a level.</summary>
    bool HasRoomForLesson { get; }

    TutorialBlackScreenAnalyticsData GetBlackScreenAnalyticsData();
}
