using Orvat.Framework.TimeScale.Impl;

namespace Orvat.Framework.TimeScale;

public static class TimeScaleBindings
{
    public static void BindTimeScale(this Container container) => container.BindAll<TimeScaleController>();
}
