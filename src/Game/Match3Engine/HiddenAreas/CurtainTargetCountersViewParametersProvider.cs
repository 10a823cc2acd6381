/*
 * Holds an authored list of counter looks and offers a lookup by colour that may fail, so a caller
 * has to check the returned bool before it uses the out value.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The look of curtain counters by colour.</summary>
public sealed class CurtainTargetCountersViewParametersProvider : DataAsset
{
    [Authored] private List<CurtainTargetCounterViewParameters> _curtainTargetCountersViewParameters = [];

    public bool TryGetTargetCounterViewParameters(
        ItemColor color, out CurtainTargetCounterViewParameters curtainTargetCounterViewParameters) => throw new NotImplementedException();
}
