namespace Orvat.DeveVudodad.Match3;

/// <summary>What a level asks for.</summary>
public interface ILevelGoal
{
    string Name { get; }

    string Description { get; }

    Sprite? Icon { get; }

    /// <summary>How many targets are to be collected.</summary>
    int Total { get; }

    /// <summary>Begins to count for a new session.</summary>
    ISessionLevelGoal GetSessionLevelGoal();
}
