namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Turns its targets into the bonus it was mixed with.</summary>
public sealed class LocalMixingWithBombConfig : LocalMixingWithTargetSelectorConfig
{
    /// <summary>
    /// Starts without entries, and its IsValid stays false until some are authored.
    /// </summary>
    [Authored] private BaseChipVariantsProvider _baseChipVariantsProvider = new();
    [Authored] private List<RemoveColorBombSpawnBonusData> _removeColorBombSpawnBonusesData = [];

    public BaseChipVariantsProvider BaseChipVariantsProvider => _baseChipVariantsProvider;

    public List<RemoveColorBombSpawnBonusData> RemoveColorBombSpawnBonusesData => _removeColorBombSpawnBonusesData;
}
