namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that throws chips over the field when it is destroyed.</summary>
public interface IOnDestroyingChipsScatterer
{
    int ScatteredChipsAmount { get; }
}
