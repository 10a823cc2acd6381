namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>What a boomerang would find in a slot.</summary>
public record struct BoomerangSlotTargetData(
    int ContentLife, bool IsLastHit, bool IsIndestructibleByHits, BaseSlotContent? TopContent, bool IsAllowIngredientPathWeight,
    bool HasWeight, bool IsTargetSlotContent);
