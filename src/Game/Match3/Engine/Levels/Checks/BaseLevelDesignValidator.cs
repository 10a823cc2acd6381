using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A rule that levels must keep.</summary>
public abstract class BaseLevelDesignValidator : DataAsset
{
    /// <summary>Levels that need not keep it.</summary>
    [Authored] private List<string> _execeptionalLevels = [];

    public List<string> ExeceptionalLevels => _execeptionalLevels;

    public abstract void Initialize(IDataProvider dataProvider);

    /// <summary>None or nothing for a good level.</summary>
    public abstract string[]? GetLevelDesignValidationMessages(LevelDesign design);
}
