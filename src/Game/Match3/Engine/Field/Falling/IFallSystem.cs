using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Moves the chips of the field.</summary>
public interface IFallSystem
{
    /// <summary>One fixed step.</summary>
    void FallChips();

    void StopLanding(BaseChip chip);
}
