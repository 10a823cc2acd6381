/*
 * Offers a conversion for one parameter that may fail and another for a whole sequence. In the
 * first, the out value is promised to be non-null only when the result is true.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Turns settings of the editor into those of level files.</summary>
public static class ItemParameterExtension
{
    public static bool TryConvertParameterToLevelParameter(
        this IItemParameter parameter, [NotNullWhen(true)] out LevelParameter? levelParameter) => throw new NotImplementedException();

    public static List<LevelParameter> CreateLevelParameters(this IEnumerable<IItemParameter> itemParameters) =>
        throw new NotImplementedException();
}
