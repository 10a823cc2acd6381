/*
 * Serves parts of the save without any storage behind them, so what is changed in one is not
 * written anywhere.
 */
namespace Orvat.Framework.Saves;

/// <summary>Answers new parts and saves nothing.</summary>
public sealed class MockSaves : ISaves, IModule
{
    public T? GetSavesData<T>() => NewPart.OrNone<T>();

    /// <summary>
    /// Types that aren't save parts throw here; the generic overload makes no such check.
    /// </summary>
    public ISavesPart? GetSavesData(Type savesPartType) => savesPartType.IsAssignableTo(typeof(ISavesPart))
        ? (ISavesPart?)NewPart.OrNone(savesPartType)
        : throw new ArgumentException($"{savesPartType.Name} isn't {nameof(ISavesPart)}");

    public void Save()
    {
    }
}
