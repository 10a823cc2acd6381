using System.Runtime.CompilerServices;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The step times of the simulation, which may be constant.</summary>
public static class TimeAssistant
{
    public const float ConstantDeltaTime = 0.016666668f;
    public const float ConstantFixedDeltaTime = 0.01f;

    public static bool IsActiveConstantDeltaTimeMode { get; set; }

    public static float DeltaTime => IsActiveConstantDeltaTimeMode ? ConstantDeltaTime : GameTime.Delta;

    public static float FixedDeltaTime => IsActiveConstantDeltaTimeMode ? ConstantFixedDeltaTime : GameTime.FixedStep;

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => IsActiveConstantDeltaTimeMode = false);
}
