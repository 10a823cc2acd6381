namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that spawns another.</summary>
public interface IContentSpawner
{
    BaseSlotContent? SpawnedContent { get; }
}

/// <summary>A block that produces contents, as many as it likes or only some.</summary>
public interface ILimitedCountSpawnerBlock
{
    int MaxItemsCount { get; }

    bool IsUnlimited { get; }

    bool IsSpawnOnlyAtEndOfTurn { get; }

    int ItemsCountChangeStepInEditor { get; }

    void OnReaction();
}

/// <summary>A content that throws chips over the field when it is destroyed.</summary>
public interface IOnDestroyingChipsScatterer
{
    int ScatteredChipsAmount { get; }
}

/// <summary>A content whose look decides what it throws over the field.</summary>
public interface IVariableOnDestroyingChipsScatterer
{
    int GetScatteredChipsAmountByViewVariant(int viewVariant);

    BaseSlotContent? GetSpawnedContentByViewVariant(int viewVariant);
}
