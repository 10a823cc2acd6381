namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A layered content that may hide how many layers it has.</summary>
public interface ILayeredOptional
{
    bool IsLayerOptionDisplayActive { get; }
}
