using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Checks levels and logs what is wrong with them.</summary>
public sealed class LevelDesignsValidator(
    IMatch3ResourcesProvider match3ResourcesProvider, IMatch3ItemsProvider match3ItemsProvider,
    BoomerangTargetContentCommonConfig boomerangTargetConfig)
{
    public const string VALIDATOR_LOG_PREFIX = "#LevelDesignsValidatorTool# ";

    public bool ValidateLevel(string levelName, LevelDesign design, BaseLevelDesignValidator?[] validators, string levelsChartName)
    {
        var data = new DataProvider(match3ResourcesProvider, match3ItemsProvider, boomerangTargetConfig);
        var present = validators.OfType<BaseLevelDesignValidator>().ToArray();
        foreach (var validator in present)
            validator.Initialize(data);
        var messages = present
            .Where(validator => !validator.ExeceptionalLevels.Contains(levelName))
            .SelectMany(validator => validator.GetLevelDesignValidationMessages(design) ?? [])
            .ToArray();
        foreach (var message in messages)
            Log.Error($"{VALIDATOR_LOG_PREFIX}{levelsChartName} {levelName}: {message}");
        return messages.Length == 0;
    }
}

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

/// <summary>The rules that levels must keep.</summary>
public sealed class LevelDesignsValidatorConfig : DataAsset
{
    [Authored] private BaseLevelDesignValidator?[] _validators = [];

    public BaseLevelDesignValidator?[] Validators => _validators;
}

/// <summary>A template that a rule names. In content the template's id stands for it.</summary>
public struct SelectableInEditorContent<T>() where T : class
{
    [Authored(IsShortForm = true)]
    public T? Content = null;
}
