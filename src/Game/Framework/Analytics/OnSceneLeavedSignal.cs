namespace Orvat.Framework.Analytics;

/// <summary>How the game fared in the scene that is being left.</summary>
/// <param name="FpsData">None when the player left before the scene was complete.</param>
/// <param name="DeviceRating">"highend" or "lowend".</param>
/// <param name="BatteryLevel">In percent at the beginning and at the end, such as "80_75".</param>
/// <param name="Ram">Megabytes in use.</param>
/// <param name="RamWarnings">How often memory ran short.</param>
/// <param name="Time">Seconds of play in the scene.</param>
/// <param name="Skip">How often the player turned to another window.</param>
/// <param name="From">The scene's name.</param>
/// <param name="StepTime">Seconds since the scene was complete.</param>
public sealed record OnSceneLeavedSignal(
    FpsData? FpsData,
    DeviceInfo DeviceInfo,
    SystemDeviceName SystemDeviceName,
    string DeviceRating,
    string BatteryLevel,
    int Ram,
    int RamWarnings,
    float Time,
    int Skip,
    string From,
    int StepTime);
