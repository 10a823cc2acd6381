namespace Orvat.Framework.Analytics;

/// <summary>Marks a value in a window's data as the one for analytics.</summary>
public sealed class AnalyticDataProvider<T>(T data)
{
    private readonly T _data = data;

    public T Data => _data;
}
