using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A chip and how it is set up.</summary>
public sealed class ChipGenerationParameters
{
    [Authored] private BaseChip? _chip = null;
    [Authored] private List<LevelParameter> _spawnParameters = [];

    public BaseChip? Chip => _chip;

    public List<LevelParameter> SpawnParameters => _spawnParameters;
}
