namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A setting of an item in the level editor.</summary>
public interface IItemParameter : ICloneable
{
    string Name { get; }

    object Value { get; set; }

    bool IsIgnored { get; }

    bool IsPlacedOnlyInFirstObject { get; }

    bool IsEquals(LevelParameter data);

    bool Equals(IItemParameter? parameter);
}
