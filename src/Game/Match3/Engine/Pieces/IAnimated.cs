namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>An object with named animation states.</summary>
public interface IAnimated
{
    IEnumerable<string> GetAnimationNames();
}
