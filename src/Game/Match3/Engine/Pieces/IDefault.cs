namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>The usual kind of a family of contents.</summary>
public interface IDefault;
