/*
 * Pairs a level's name with its balance, so that LevelsBalanceSegment can keep a plain list and
 * search it by name.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The balance of one level.</summary>
public sealed class LevelBalanceByName
{
    public LevelBalanceByName()
    {
    }

    public LevelBalanceByName(string levelName, LevelBalance levelBalance) => (LevelName, LevelBalance) = (levelName, levelBalance);

    public string LevelName { get; set; } = "";

    public LevelBalance LevelBalance { get; set; } = new();
}
