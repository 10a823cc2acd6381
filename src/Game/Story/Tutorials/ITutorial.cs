using Orvat.Framework;

namespace Orvat.DeveVudodad.Tutorials;

/// <summary>Darkens the screen for lessons, and knows how players fare with them.</summary>
public interface ITutorial : IModule
{
    TutorialBlackScreenAnalyticsData GetBlackScreenAnalyticsData();
}
