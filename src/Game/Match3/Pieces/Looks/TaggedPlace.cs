using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Stands where an object with a tag is, such as a counter of the interface.</summary>
public sealed class TaggedPlace : Component
{
    [Authored] private string _tag = "";

    protected override void OnUpdate()
    {
        if (ObjectTag.GetFirst(_tag) is { } tagged)
            Transform.Position = tagged.Transform.Position;
    }
}
