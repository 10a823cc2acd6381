namespace Orvat.Framework.Saves;

public interface ISaves
{
    T? GetSavesData<T>();

    ISavesPart? GetSavesData(Type savesPartType);

    void Save();
}
