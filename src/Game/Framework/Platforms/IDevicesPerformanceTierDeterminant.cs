/*
 * Tells callers through one flag whether the device counts as high-end.
 */
namespace Orvat.Framework.DevicesPerformance;

public interface IDevicesPerformanceTierDeterminant
{
    bool IsHighEnd { get; }
}
