using Orvat.Framework.Performance.Impl;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class PerformanceCheckConfig : IPerformanceCheckConfig;
