namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Chips that the editor offers to generators.</summary>
public sealed class ChipsGenerationConfig : DataAsset
{
    [Authored] private ChipGenerationParameters[] _chipsGenerationParameters = [];

    public static ItemSpawnParameters ChipGenerationParametersToItemSpawnParameters(ChipGenerationParameters entry) =>
        new() { ChipName = entry.Chip!.SceneObject.Name, SpawnParameters = entry.SpawnParameters };

    public IEnumerable<ItemSpawnParameters> GetGeneratedChips() =>
        _chipsGenerationParameters.Select(ChipGenerationParametersToItemSpawnParameters);
}
