using System.Globalization;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer(typeof(Engine.Tests.TestOrder))]
[assembly: TestMethodOrderer(typeof(Engine.Tests.TestOrder))]

namespace Engine.Tests;

/// <summary>
/// By their names, and so the same on each machine: the library's own order follows from the folder that the project lies in. A number in SHUFFLE brings
/// another one, for whoever looks for tests that lean on those before them.
/// </summary>
public sealed class TestOrder : ITestCollectionOrderer, ITestMethodOrderer
{
    private static readonly string? Shuffle = Environment.GetEnvironmentVariable("SHUFFLE");

    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> testCollections) where T : ITestCollection =>
        Order(testCollections, collection => collection.TestCollectionDisplayName);

    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> testMethods) where T : notnull, ITestMethod =>
        Order(testMethods, method => method?.MethodName);

    private static T[] Order<T>(IReadOnlyCollection<T> tests, Func<T, string?> nameOf)
    {
        var ordered = tests.OrderBy(nameOf, StringComparer.Ordinal).ToArray();
        if (!string.IsNullOrEmpty(Shuffle))
            new Random(int.Parse(Shuffle, CultureInfo.InvariantCulture)).Shuffle(ordered);
        return ordered;
    }
}
