namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that can be faded.</summary>
public interface IAlfaSettable
{
    void SetAlphaForRenderer(float alpha);
}
