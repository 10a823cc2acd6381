using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Systems;

/// <summary>Tells which contents hits do nothing to.</summary>
public sealed class UnaffectedHitsContentDeterminer
{
    public bool IsUnaffectedHitsContent(BaseSlotContent? content) => throw new NotImplementedException();
}
