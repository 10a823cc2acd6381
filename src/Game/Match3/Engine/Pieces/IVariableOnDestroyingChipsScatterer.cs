namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content whose look decides what it throws over the field.</summary>
public interface IVariableOnDestroyingChipsScatterer
{
    int GetScatteredChipsAmountByViewVariant(int viewVariant);

    BaseSlotContent? GetSpawnedContentByViewVariant(int viewVariant);
}
