using Orvat.DeveVudodad.LiveOps;

namespace Game.Tests.Offers;

public sealed class CohortDependentParametersTests : HostTest
{
    [Theory]
    [InlineData("bundle", "2.99", "bundle")]
    [InlineData("(2.99, 4.99) big, small", "4.99", "big")]
    [InlineData("(2.99, 4.99) big, small", "1.99", "small")]
    [InlineData("small, (2.99;4.99) big", "2.99", "big")]
    [InlineData("small, (2.99) big, (2.99) bigger", "2.99", "big")]
    public void ACohortHasItsOwnValueOrThatOfEverybodyElse(string parameter, string cohort, string value) =>
        Assert.Equal(value, CohortDependentParametersInterpreter.GetCertainValueByCohort(parameter, cohort));

    [Fact]
    public void WhoeverIsForgottenHasNone()
    {
        Host.ThrowsLoggedExceptions = false;
        Assert.Null(CohortDependentParametersInterpreter.GetCertainValueByCohort("(2.99) big", "1.99"));
        Assert.Contains(Host.LogLines, line => line.Contains("default variant"));
    }
}
