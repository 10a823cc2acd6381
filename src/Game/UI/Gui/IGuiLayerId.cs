using R3;

namespace Orvat.Framework.Gui;

/// <summary>Names the layer that a canvas shows; a negative one is none.</summary>
public interface IGuiLayerId
{
    ReadOnlyReactiveProperty<int> Id { get; }
}
