namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A cover of the slot from which grass may spread.</summary>
public interface ISlotCoverModifier
{
    bool CanProvideGrass { get; }
}
