using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that explodes in a pattern.</summary>
public interface IBlowPatternProvider
{
    BlowPattern BlowPattern { get; }

    /// <summary>None goes back to the content's own pattern.</summary>
    void OverrideBlowPattern(BlowPattern? blowPatternOverride);
}

/// <summary>A content that shows when it is charged.</summary>
public interface IChargeable
{
    void PlayCharging();

    void StopCharging();
}

/// <summary>A content that tells boomerangs what they find in its slot.</summary>
public interface IBoomerangCustomSlotTargetProvider
{
    BoomerangSlotTargetData GetBoomerangSlotTargetData(Slot slot);
}

/// <summary>A content that is worth to boomerangs what lies below it.</summary>
public interface IBoomerangWeightFromDownContentGetter
{
    BaseSlotContent? DownContent { get; }
}

/// <summary>What a boomerang would find in a slot.</summary>
public record struct BoomerangSlotTargetData(
    int ContentLife, bool IsLastHit, bool IsIndestructibleByHits, BaseSlotContent? TopContent, bool IsAllowIngredientPathWeight,
    bool HasWeight, bool IsTargetSlotContent);
