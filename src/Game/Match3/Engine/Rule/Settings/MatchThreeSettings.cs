using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How the engine feels: speeds, delays and sizes, in seconds and units of the world.</summary>
public sealed class MatchThreeSettings : DataAsset
{
    /// <summary>The distance between neighbouring slots.</summary>
    [Authored] private float _slotSize = 0;

    [Authored] private bool _isSquareCombinationEnabled = true;

    /// <summary>The first is drawn lowest.</summary>
    [Authored] private List<TemplateReference> _blockersNestingPriorities = [];

    [Authored] private IEffect? _defaultSlotHitEffect = null;
    [Authored] private float _chipStartVelocity = 4;
    [Authored] private float _chipMaxVelocity = 0;
    [Authored] private int _countSlotsForReachMaxSpeed = 0;
    [Authored] private float _chipFallAcceleration = 0;
    [Authored] private float _deltaChipVelocity = 0;
    [Authored] private float _chipOutOffset = 0;
    [Authored] private bool _isSynchronousFalling = false;
    [Authored] private float _groundStartVelocity = 0;
    [Authored] private float _groundMaxVelocity = 0;
    [Authored] private float _groundFallAcceleration = 0;
    [Authored] private float _deltaGroundVelocity = 0;
    [Authored] private float _groundOutOffset = 0;
    [Authored] private bool _isGroundSynchronousFalling = false;

    /// <summary>The first is that of a chip that starts from rest; the last holds for all further slots.</summary>
    [Authored] private List<float> _chipVelocityPerSlot = [];

    [Authored] private float _slotForFallingFreeDelayAfterFallBlockerContentDetach = 0;
    [Authored] private float _shuffleChipVelocity = 0;
    [Authored] private float _shuffleDelay = 0;
    [Authored] private float _swapDuration = 0.2f;

    /// <summary>Damps a pushed chip.</summary>
    [Authored] private float _explosionBounceFactor = 10;

    [Authored] private float _maxLengthImpulse = 0;
    [Authored] private float _maxDistanceFromSlot = 3;
    [Authored] private bool _useExtraMoves = false;
    [Authored] private float _finalBlastTimeScale = 0;
    [Authored] private float _levelCompleteTimeScale = 0;
    [Authored] private float _chipGenerationYOffset = 0;
    [Authored] private float _chipGenerationDelay = 0;
    [Authored] private bool _isMasksAboveGeneratorsAndTeleportsEnabled = false;
    [Authored] private float _masksDepth = 0;
    [Authored] private float _generationStartSize = 0;
    [Authored] private float _generationStartAlpha = 0;
    [Authored] private float _combinationSwapDuration = 0;
    [Authored] private float _combinationDuration = 0;
    [Authored] private float _chargeBonusStrikeEffectDelay = 0;
    [Authored] private float _chargeBonusStrikeEffectLifeTime = 0;
    [Authored] private float _blowBombDelay = 0;
    [Authored] private float _delayBetweenTeleportations = 0;
    [Authored] private float _finalBlastBlowDelay = 0;
    [Authored] private float _finalBlastAddDelay = 0;
    [Authored] private int _finalBlastBlowBombsAtOnceAmount = 0;

    /// <summary>Pulls a pushed chip back to its slot.</summary>
    [Authored] private float _factorReturnAfterExplosion = 90;

    [Authored] private Vector3 _chipScaleInFalling = Vector3.One;
    [Authored] private Vector3 _chipScaleDiagonalInFalling = Vector3.One;
    [Authored] private float _delayBetweenFallingAndMatchScan = 0;
    [Authored] private float _onePointCollectionEffectQueueDelay = 0;
    [Authored] private bool _isComboCounterEnabled = false;
    [Authored] private float _comboProlongationDuration = 0;
    [Authored] private float _amuletInitialSpawnDelay = 0.5f;
    [Authored] private float _amuletSpawnAnimationDelay = 0.5f;
    [Authored] private float _amuletSpawnInterval = 0.5f;
    [Authored] private float _amuletSpawnIntervalMultiplier = 1;
    [Authored] private float _hitFirstStageDuration = 0.2f;
    [Authored] private float _hitSecondStageDuration = 0.3f;
    [Authored] private float _colorChipFirstStageHitDuration = 0;
    [Authored] private float _colorChipSecondStageHitDuration = 0;
    [Authored] private float _colorChipFirstStageHitDurationIfCombinationPart = 0;
    [Authored] private float _colorChipSecondStageHitDurationIfCombinationPart = 0;
    [Authored] private float _delayBetweenWinAndEnd = 5;
    [Authored] private int _cameraWidth = 0;
    [Authored] private int _cameraHeight = 0;
    [Authored] private bool _playFirstStageTweenClip = false;
    [Authored] private float _rocketFlyDuration = 2;
    [Authored] private bool _isExplosionImpulsesEnabled = false;
    [Authored] private string _createdByMatchBonusSortingLayerId = "";
    [Authored] private int _createdByMatchBonusSortingOrder = 0;
    [Authored] private float _createdByMatchBonusChangeRenderingSortingDuration = 0;

    public float SlotSize => _slotSize;

    public bool IsSquareCombinationEnabled => _isSquareCombinationEnabled;

    public List<TemplateReference> BlockersNestingPriorities => _blockersNestingPriorities;

    public IEffect? DefaultSlotHitEffect => _defaultSlotHitEffect;

    public float ChipStartVelocity => _chipStartVelocity;

    public float ChipMaxVelocity => _chipMaxVelocity;

    public float ChipFallAcceleration => _chipFallAcceleration;

    public float DeltaChipVelocity => _deltaChipVelocity;

    public float ChipOutOffset => _chipOutOffset;

    public bool IsSynchronousFalling
    {
        get => _isSynchronousFalling;
        set => _isSynchronousFalling = value;
    }

    public float GroundStartVelocity => _groundStartVelocity;

    public float GroundMaxVelocity => _groundMaxVelocity;

    public float GroundFallAcceleration => _groundFallAcceleration;

    public float DeltaGroundVelocity => _deltaGroundVelocity;

    public float GroundOutOffset => _groundOutOffset;

    public bool IsGroundSynchronousFalling => _isGroundSynchronousFalling;

    public List<float> ChipVelocityPerSlot => _chipVelocityPerSlot;

    public float SlotForFallingFreeDelayAfterFallBlockerContentDetach
    {
        get => _slotForFallingFreeDelayAfterFallBlockerContentDetach;
        set => _slotForFallingFreeDelayAfterFallBlockerContentDetach = value;
    }

    public float ShuffleChipVelocity => _shuffleChipVelocity;

    public float ShuffleDelay => _shuffleDelay;

    public float SwapDuration => _swapDuration;

    public float ExplosionBounceFactor => _explosionBounceFactor;

    public float MaxLengthImpulse => _maxLengthImpulse;

    public float MaxDistanceFromSlot => _maxDistanceFromSlot;

    public bool UseExtraMoves => _useExtraMoves;

    public float FinalBlastTimeScale => _finalBlastTimeScale;

    public float LevelCompleteTimeScale => _levelCompleteTimeScale;

    public float ChipGenerationYOffset => _chipGenerationYOffset;

    public float ChipGenerationDelay => _chipGenerationDelay;

    public bool IsMasksAboveGeneratorsAndTeleportsEnabled => _isMasksAboveGeneratorsAndTeleportsEnabled;

    public float MasksDepth => _masksDepth;

    public float GenerationStartSize => _generationStartSize;

    public float GenerationStartAlpha => _generationStartAlpha;

    public float CombinationSwapDuration => _combinationSwapDuration;

    public float CombinationDuration => _combinationDuration;

    public float ChargeBonusStrikeEffectDelay => _chargeBonusStrikeEffectDelay;

    public float ChargeBonusStrikeEffectLifeTime => _chargeBonusStrikeEffectLifeTime;

    public float BlowBombDelay => _blowBombDelay;

    public float DelayBetweenTeleportations => _delayBetweenTeleportations;

    public float FinalBlastBlowDelay => _finalBlastBlowDelay;

    public float FinalBlastAddDelay => _finalBlastAddDelay;

    public int FinalBlastBlowBombsAtOnceAmount => _finalBlastBlowBombsAtOnceAmount;

    public float FactorReturnAfterExplosion => _factorReturnAfterExplosion;

    public Vector3 ChipScaleInFalling => _chipScaleInFalling;

    public Vector3 ChipScaleDiagonalInFalling => _chipScaleDiagonalInFalling;

    public float DelayBetweenFallingAndMatchScan => _delayBetweenFallingAndMatchScan;

    public float OnePointCollectionEffectQueueDelay => _onePointCollectionEffectQueueDelay;

    public bool IsComboCounterEnabled => _isComboCounterEnabled;

    public float ComboProlongationDuration => _comboProlongationDuration;

    public float AmuletInitialSpawnDelay => _amuletInitialSpawnDelay;

    public float AmuletSpawnAnimationDelay => _amuletSpawnAnimationDelay;

    public float AmuletSpawnInterval => _amuletSpawnInterval;

    public float AmuletSpawnIntervalMultiplier => _amuletSpawnIntervalMultiplier;

    public float HitFirstStageDuration => _hitFirstStageDuration;

    public float HitSecondStageDuration => _hitSecondStageDuration;

    public float ColorChipFirstStageHitDuration => _colorChipFirstStageHitDuration;

    public float ColorChipSecondStageHitDuration => _colorChipSecondStageHitDuration;

    public float ColorChipFirstStageHitDurationIfCombinationPart => _colorChipFirstStageHitDurationIfCombinationPart;

    public float ColorChipSecondStageHitDurationIfCombinationPart => _colorChipSecondStageHitDurationIfCombinationPart;

    public float DelayBetweenWinAndEnd => _delayBetweenWinAndEnd;

    public int CameraWidth => _cameraWidth;

    public int CameraHeight => _cameraHeight;

    public bool PlayFirstStageTweenClip
    {
        get => _playFirstStageTweenClip;
        set => _playFirstStageTweenClip = value;
    }

    public float RocketFlyDuration => _rocketFlyDuration;

    public bool IsExplosionImpulsesEnabled
    {
        get => _isExplosionImpulsesEnabled;
        set => _isExplosionImpulsesEnabled = value;
    }

    public string CreatedByMatchBonusSortingLayerId => _createdByMatchBonusSortingLayerId;

    public int CreatedByMatchBonusSortingOrder => _createdByMatchBonusSortingOrder;

    public float CreatedByMatchBonusChangeRenderingSortingDuration => _createdByMatchBonusChangeRenderingSortingDuration;

    /// <summary>What an explosion has pushed so far takes no more.</summary>
    public bool IsTooFarForImpulse(Vector3 offset) => offset.LengthSquared() > _maxDistanceFromSlot * _maxDistanceFromSlot;

    public Vector3 LimitImpulse(Vector3 impulse) =>
        impulse.Length() is var length && length > _maxLengthImpulse ? impulse * (_maxLengthImpulse / length) : impulse;

    /// <summary>What is left of a push after a step: it fades, and the way back pulls against it.</summary>
    public Vector3 WeakenImpulse(Vector3 impulse, Vector3 offset, float step) =>
        (impulse - step * (impulse + offset * _factorReturnAfterExplosion)) * Math.Max(0, 1 - step * _explosionBounceFactor);

    /// <summary>Reaches the highest speed over the set number of slots.</summary>
    public float CalculateAcceleration(float startVelocity, float maxVelocity) =>
        (maxVelocity * maxVelocity - startVelocity * startVelocity) / (_slotSize * _countSlotsForReachMaxSpeed * 2);
}
