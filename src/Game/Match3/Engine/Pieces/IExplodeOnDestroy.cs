namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A content that explodes when it is destroyed.</summary>
public interface IExplodeOnDestroy;
