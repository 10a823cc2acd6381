/*
 * Grades the difficulty that LevelBalance records for a level.
 */
namespace Orvat.DeveVudodad.Match3;

public enum LevelComplexity
{
    Normal = 0,
    Hard = 1,
    SuperHard = 2,
}
