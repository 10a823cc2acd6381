namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A bonus that names the animations of its rest and its explosion.</summary>
public interface IBombAnimated
{
    string IdleAnimation { get; }

    string BlowAnimation { get; }
}
