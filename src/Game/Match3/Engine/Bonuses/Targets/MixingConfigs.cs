namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>How one activation of a bonus chooses its targets. As itself it strikes one slot.</summary>
public class LocalMixingConfig;

/// <summary>Turns its targets into the bonus it was mixed with.</summary>
public sealed class LocalMixingWithBombConfig : LocalMixingWithTargetSelectorConfig
{
    [Authored] private BaseChipVariantsProvider _baseChipVariantsProvider = new();
    [Authored] private List<RemoveColorBombSpawnBonusData> _removeColorBombSpawnBonusesData = [];

    public BaseChipVariantsProvider BaseChipVariantsProvider => _baseChipVariantsProvider;

    public List<RemoveColorBombSpawnBonusData> RemoveColorBombSpawnBonusesData => _removeColorBombSpawnBonusesData;
}

/// <summary>Strikes what its selectors choose.</summary>
public class LocalMixingWithTargetSelectorConfig : LocalMixingConfig
{
    [Authored] private TargetSelectorContainer[] _slotsSelector = [];
    [Authored] private TargetSelectorContainer? _megaPinwheelAdditionalSlotsSelector = null;

    public TargetSelectorContainer[] SlotsSelector => _slotsSelector;

    public TargetSelectorContainer? MegaPinwheelAdditionalSlotsSelector => _megaPinwheelAdditionalSlotsSelector;
}

/// <summary>Strikes up to some number of slots.</summary>
public sealed class PointMultitargetMixingConfig : LocalMixingConfig
{
    [Authored] private int _targetsCount = 0;

    public int TargetsCount => _targetsCount;
}

/// <summary>Carries a bonus to where its pattern does most.</summary>
public abstract class BoomerangBonusMixingConfig : LocalMixingConfig
{
    public abstract Type GetTargetProviderType { get; }
}

/// <summary>Carries a rocket that flies to both sides.</summary>
public sealed class BoomerangHorizontalRocketMixingConfig : BoomerangBonusMixingConfig
{
    public override Type GetTargetProviderType => typeof(BoomerangHorizontalRocketTargetProvider);
}

/// <summary>Carries a rocket that flies up and down.</summary>
public sealed class BoomerangVerticalRocketMixingConfig : BoomerangBonusMixingConfig
{
    public override Type GetTargetProviderType => typeof(BoomerangVerticalRocketTargetProvider);
}

/// <summary>Carries a bomb.</summary>
public sealed class BoomerangM5BombMixingConfig : BoomerangBonusMixingConfig
{
    public override Type GetTargetProviderType => typeof(BoomerangM5BombTargetProvider);
}
