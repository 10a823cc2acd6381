namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A block that produces contents, as many as it likes or only some.</summary>
public interface ILimitedCountSpawnerBlock
{
    int MaxItemsCount { get; }

    bool IsUnlimited { get; }

    bool IsSpawnOnlyAtEndOfTurn { get; }

    int ItemsCountChangeStepInEditor { get; }

    void OnReaction();
}
