namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content whose colour may be switched off.</summary>
public interface IOptionalColored
{
    bool IsColorEnabled { get; }
}
