namespace Orvat.HollinOfUsko.Main;

/// <summary>Keeps the screen bright: whoever follows a long scene touches nothing meanwhile.</summary>
public static class SleepController
{
    public static void Init() => Device.KeepsScreenOn = true;
}
