namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How the hint at a move behaves.</summary>
public sealed class MoveHintSettingsConfig : DataAsset
{
    /// <summary>By the main stage, the last for all later ones.</summary>
    [Authored] private List<float> _delaysForLevel = [];

    [Authored] private float _temporaryEffectPeriod = 0;
    [Authored] private float _temporaryEffectRestartPeriod = 0;
    [Authored] private List<HintMoveEffectData> _hintEdgeMoveEffects = [];
    [Authored] private IEffect? _defaultHintEffect = null;

    public List<float> DelaysForLevel => _delaysForLevel;

    public float TemporaryEffectPeriod => _temporaryEffectPeriod;

    public float TemporaryEffectRestartPeriod => _temporaryEffectRestartPeriod;

    public IEffect? DefaultHintEffect => _defaultHintEffect;

    public IEffect? GetAdditiveEffectByChipType(int chipType) => _hintEdgeMoveEffects.Find(data => data.ChipType == chipType).HintEffect;

    /// <summary>The effect for chips of one type.</summary>
    public record struct HintMoveEffectData(int ChipType, IEffect? HintEffect);
}
