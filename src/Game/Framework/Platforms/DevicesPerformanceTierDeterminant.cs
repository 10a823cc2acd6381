/*
 * Decides in Initialize whether the device's model is on a list read from a document, and keeps
 * the answer in IsHighEnd. Until then it is false.
 */
using Newtonsoft.Json;
using Orvat.Framework.Assets;

namespace Orvat.Framework.DevicesPerformance.Impl;

/// <summary>Names the models that count as fast, as the devices name themselves.</summary>
public sealed class DevicesPerformanceData : DataAsset
{
    [Authored] private DocumentReference<string[]> _jsonData = new();

    public DocumentReference<string[]> JsonData => _jsonData;
}

/// <inheritdoc cref="IDevicesPerformanceTierDeterminant"/>
public sealed class DevicesPerformanceTierDeterminant(DevicesPerformanceData devicesPerformanceData) : IInitializable, IDevicesPerformanceTierDeterminant
{
    public bool IsHighEnd { get; private set; }

    public void Initialize() => SetDeviceTier();

    private void SetDeviceTier()
    {
        try
        {
            // The comparison is exact, so upper and lower case and spaces in the list matter.
            IsHighEnd = devicesPerformanceData.JsonData.Read()!.Contains(Device.Model);
        }
        catch (JsonException exception)
        {
            // A list that is not valid JSON leaves the device at low, and the line below still
            // reports it. Other exceptions leave Initialize.
            Log.Exception(exception);
        }
        Log.Info($"#{nameof(DevicesPerformanceTierDeterminant)}# Device Tier for model {Device.Model} is {(IsHighEnd ? "high" : "low")}");
    }
}
