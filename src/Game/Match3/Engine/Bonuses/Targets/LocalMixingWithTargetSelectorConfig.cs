/*
 * Exposes the authored selector containers of a mix, each with its own partner filter and order,
 * and an optional additional one that is null unless authored.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Strikes what its selectors choose.</summary>
public class LocalMixingWithTargetSelectorConfig : LocalMixingConfig
{
    [Authored] private TargetSelectorContainer[] _slotsSelector = [];
    [Authored] private TargetSelectorContainer? _megaPinwheelAdditionalSlotsSelector = null;

    public TargetSelectorContainer[] SlotsSelector => _slotsSelector;

    public TargetSelectorContainer? MegaPinwheelAdditionalSlotsSelector => _megaPinwheelAdditionalSlotsSelector;
}
