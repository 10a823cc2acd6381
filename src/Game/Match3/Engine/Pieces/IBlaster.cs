namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>An exploder of the blaster kind.</summary>
public interface IBlaster;
