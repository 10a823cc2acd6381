using Engine.UI;
using Orvat.Framework.Build;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>Says on the first screen which build runs. Players have nothing to read there.</summary>
public sealed class BuildDescriptionLabel : Component
{
    [Authored] private Text _text = null!;

    protected override void OnStart()
    {
        var build = Assets.TryLoad<BuildDescription>(BuildDescription.PATH, out var found) ? found : null;
        _text.SceneObject.SetActive(build is { RemoteEnvironment: not RemoteEnvironment.production }, "players have nothing to read there");
        _text.Value = build?.Description ?? "";
    }
}
