/*
 * Holds an authored list of counter looks and finds one by colour with a linear search; if a
 * colour is listed twice, the first entry wins.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The look of curtain counters by colour.</summary>
public sealed class CurtainTargetCountersViewParametersProvider : DataAsset
{
    [Authored] private List<CurtainTargetCounterViewParameters> _curtainTargetCountersViewParameters = [];

    public bool TryGetTargetCounterViewParameters(
        ItemColor color, out CurtainTargetCounterViewParameters curtainTargetCounterViewParameters)
    {
        var index = _curtainTargetCountersViewParameters.FindIndex(parameters => parameters.Color == color);
        // FindIndex answers -1 for an unlisted colour. The look is then default, without sprite,
        // effect or style, so callers have to check the result first.
        curtainTargetCounterViewParameters = index < 0 ? default : _curtainTargetCountersViewParameters[index];
        return index >= 0;
    }
}

/// <summary>The look of a curtain's counter in one colour.</summary>
public record struct CurtainTargetCounterViewParameters(
    ItemColor Color, Sprite? IconSprite, IEffect? DestroyingEffect, TextStyle? CounterTextFontMaterial);
