using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A cell of a belt, and the element that it carries now.</summary>
public sealed class ConveyorPartData(Slot slot, Side direction, int layer)
{
    public Slot Slot { get; } = slot;

    public Side Direction { get; } = direction;

    /// <summary>0 for an empty cell.</summary>
    public int Layer { get; set; } = layer;

    /// <summary>Hits that have begun here and not taken a layer yet.</summary>
    public int ProcessedDamage { get; set; }

    public int ContentLife => Layer - ProcessedDamage;

    public ConveyorElementView? ElementView { get; set; }

    /// <summary>None where the belt ends.</summary>
    public ConveyorPartData? NextPart { get; set; }
}
