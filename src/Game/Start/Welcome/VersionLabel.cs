using Engine.UI;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>Writes the game's version into the text beside it.</summary>
public sealed class VersionLabel : Component
{
    protected override void OnWake() => SceneObject.RequireComponent<Text>().Value = $"v {Device.ApplicationVersion}";
}
