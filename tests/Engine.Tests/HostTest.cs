namespace Engine.Tests;

/// <summary>For tests that play: each has a host of its own, and a failing one shows what lived in the scenes and what was switched off.</summary>
public abstract class HostTest : IDisposable
{
    protected HostTest(params IReadOnlyList<ContentIndex> content) => Host = new HeadlessHost(content);

    protected HeadlessHost Host { get; }

    public void Dispose()
    {
        if (TestContext.Current.TestState?.Result == TestResult.Failed)
            TestContext.Current.TestOutputHelper?.WriteLine(Host.Describe());
        GC.SuppressFinalize(this);
        Host.Dispose();
    }
}
