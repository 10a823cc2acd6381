using Orvat.Framework;

namespace Game.Tests.Framework;

public sealed class ResultTests
{
    [Fact]
    public void OnlyASuccessHasAValue()
    {
        Assert.Equal("page", new SuccessResult<string>("page").Data);
        Assert.Equal("Internet unavailable error", new InternetUnavailableErrorResult<int>().Message);
        foreach (var failed in (Result<int>[])[new ErrorResult<int>("no"), new Result<int>(false, 7)])
            Assert.Equal("The property call is not allowed for the current state of the object.",
                Assert.Throws<InvalidOperationException>(() => failed.Data).Message);
    }

    [Fact]
    public void FailuresAreKeptUntilTheyAreReported()
    {
        using var log = new LogLines();
        var results = new ResultLogger();

        results.Register("Auth", new ErrorResult("refused", 403, 7), onlyLog: false);
        results.Register("Auth", new SuccessResult("welcome"), onlyLog: true);
        results.Register("Auth", "giving up", onlyLog: false);
        results.Register("", "lost", onlyLog: false);
        results.Register("Auth", (IResult)null!, onlyLog: false);

        Assert.Equal("|#Auth# - refused StatusCode:403 GrpcCode:7|giving up", results.ToString());
        Assert.Equal(["#Auth# - welcome StatusCode:0 GrpcCode:0", "#Auth# - giving up", "moduleName"], log.Lines[1..4]);
        results.Clear();
        Assert.Equal("", results.ToString());
    }
}
