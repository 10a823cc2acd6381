/*
 * Turns the authored chips into the spawn parameters that generator patterns work with.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Chips that the editor offers to generators.</summary>
public sealed class ChipsGenerationConfig : DataAsset
{
    [Authored] private ChipGenerationParameters[] _chipsGenerationParameters = [];

    /// <summary>
    /// The entry must have a chip, whose scene object gives the name. The parameter list is passed
    /// on, not copied, so editing the result edits the entry.
    /// </summary>
    public static ItemSpawnParameters ChipGenerationParametersToItemSpawnParameters(ChipGenerationParameters entry) =>
        new() { ChipName = entry.Chip!.SceneObject.Name, SpawnParameters = entry.SpawnParameters };

    /// <summary>
    /// Evaluated lazily: each pass over the result builds new objects.
    /// </summary>
    public IEnumerable<ItemSpawnParameters> GetGeneratedChips() =>
        _chipsGenerationParameters.Select(ChipGenerationParametersToItemSpawnParameters);
}

/// <summary>A chip and how it is set up.</summary>
public sealed class ChipGenerationParameters
{
    [Authored] private BaseChip? _chip = null;
    [Authored] private List<LevelParameter> _spawnParameters = [];

    public BaseChip? Chip => _chip;

    public List<LevelParameter> SpawnParameters => _spawnParameters;
}
