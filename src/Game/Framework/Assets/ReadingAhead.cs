namespace Orvat.Framework.Assets.Impl;

/// <summary>Reads templates once its scene is up, a little in each frame: the windows that the player opens next then come at once.</summary>
public sealed class ReadingAhead : Component
{
    [Authored] private List<TemplateReference> _templates = [];

    protected override void OnStart() => Read().Quietly().Forget();

    private async ValueTask Read()
    {
        foreach (var template in _templates)
            await Engine.Assets.LoadAsync<SceneObject>(template.AssetId, DestroyToken);
    }
}
