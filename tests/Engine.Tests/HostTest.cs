using Engine.Injection;

namespace Engine.Tests;

/// <summary>For tests that play: each has a host of its own, and a failing one shows what lived in the scenes and what was switched off.</summary>
public abstract class HostTest : IDisposable
{
    private static HeadlessHost? _latest;

    protected HostTest(params IReadOnlyList<ContentIndex> content)
    {
        // Nobody disposes a test whose constructor failed, and those after it would fail, too.
        if (_latest is { } former)
            Guarded.Run(former.Dispose);
        Host = _latest = new HeadlessHost(content);
    }

    protected HeadlessHost Host { get; }

    public void Dispose()
    {
        if (TestContext.Current.TestState?.Result == TestResult.Failed)
            TestContext.Current.TestOutputHelper?.WriteLine(Host.Describe());
        GC.SuppressFinalize(this);
        Host.Dispose();
    }
}
