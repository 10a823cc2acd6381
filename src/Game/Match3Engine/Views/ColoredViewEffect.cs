/*
 * Gives an effect the colour of an item. Break simply calls Complete, so a subclass that overrides
 * Complete changes the early end too.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect in the colour of an item.</summary>
public class ColoredViewEffect : IManualBreakEffect, IColoredView
{
    public void SetColor(ItemColor color) => throw new NotImplementedException();

    public override void Break() => Complete();

    public override bool IsComplete() => throw new NotImplementedException();

    protected override void Complete() => throw new NotImplementedException();
}
