using Orvat.Framework.Analytics;

namespace Orvat.Framework.SystemMessages;

/// <summary>Something happened to a system window, such as "close".</summary>
public sealed record SystemMessageSignal(string Type, int StepTime, IReadOnlyList<TapData> TapInfo, string Name);
