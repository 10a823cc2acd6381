using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Turns settings of the editor into those of level files.</summary>
public static class ItemParameterExtension
{
    public static bool TryConvertParameterToLevelParameter(
        this IItemParameter parameter, [NotNullWhen(true)] out LevelParameter? levelParameter)
    {
        levelParameter = parameter switch
        {
            ColorParameter color => new LevelParameter(color.Name) { ItemColor = color.Color },
            NumParameter number => new LevelParameter(number.Name) { Int = number.Number },
            TextParameter text => new LevelParameter(text.Name) { Text = text.Text },
            _ => null,
        };
        return levelParameter is not null;
    }

    public static List<LevelParameter> CreateLevelParameters(this IEnumerable<IItemParameter> itemParameters)
    {
        var levelParameters = new List<LevelParameter>();
        foreach (var parameter in itemParameters)
            if (parameter.TryConvertParameterToLevelParameter(out var levelParameter))
                levelParameters.Add(levelParameter);
        return levelParameters;
    }
}
