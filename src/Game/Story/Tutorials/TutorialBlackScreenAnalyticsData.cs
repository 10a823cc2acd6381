using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.Tutorials;

/// <summary>How long a tutorial darkened the screen, in seconds, and where the player touched it meanwhile.</summary>
public sealed record TutorialBlackScreenAnalyticsData(int StepTime, IReadOnlyList<TapData> TapInfo)
{
    public static readonly TutorialBlackScreenAnalyticsData Empty = new(0, []);
}
