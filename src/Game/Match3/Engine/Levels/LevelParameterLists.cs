/*
 * Finds, adds and copies parameters by name in a plain list, where the first match counts.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

internal static class LevelParameterLists
{
    public static LevelParameter? Find(this List<LevelParameter> parameters, string name) =>
        parameters.Find(parameter => parameter.name == name);

    /// <summary>
    /// A missing name is added with default values, so code that only tests for one should use
    /// Find.
    /// </summary>
    public static LevelParameter GetOrAdd(this List<LevelParameter> parameters, string name)
    {
        if (parameters.Find(name) is { } found)
            return found;
        var added = new LevelParameter(name);
        parameters.Add(added);
        return added;
    }

    public static List<LevelParameter> CloneAll(this List<LevelParameter> parameters) =>
        parameters.ConvertAll(parameter => parameter.Clone());
}
