namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>What carries out an explosion.</summary>
public interface IExploder
{
    /// <summary>The exploder that set this one off, if one did.</summary>
    IExploder? ParentExploder { get; }
}
