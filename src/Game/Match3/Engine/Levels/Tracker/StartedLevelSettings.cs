namespace Orvat.DeveVudodad.Match3.Impl.Core.Tracker;

/// <summary>What else than the level's own file decided how it was played.</summary>
public sealed class StartedLevelSettings
{
    public bool IsMegaPinwheelEnabled;
}
