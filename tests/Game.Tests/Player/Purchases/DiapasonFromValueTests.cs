using Orvat.DeveVudodad.Purchases;

namespace Game.Tests.Purchases;

public sealed class DiapasonFromValueTests
{
    [Theory]
    [InlineData(EqualitySign.EqualOrGreater, 1.0000001f, true)]
    [InlineData(EqualitySign.EqualOrGreater, 0.9999999f, true)]
    [InlineData(EqualitySign.EqualOrGreater, 0.99f, false)]
    [InlineData(EqualitySign.Equal, 1.01f, false)]
    [InlineData(EqualitySign.EqualOrLess, 1.0000001f, true)]
    [InlineData(EqualitySign.Less, 1, false)]
    public void WhatIsNearlyEqualIsEqual(EqualitySign sign, float value, bool isIncluded) =>
        Assert.Equal(isIncluded, new DiapasonFromValue(sign, 1).IsIncludeValue(value));
}
