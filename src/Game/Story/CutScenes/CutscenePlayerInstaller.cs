namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Lets a scene's services find its player of cut scenes.</summary>
public sealed class CutscenePlayerInstaller : ContextInstaller
{
    [Authored] private CutscenePlayer _cutscenePlayer = null!;

    public override void InstallBindings() => Container.Bind<ICutscenePlayer>().ToInstance(_cutscenePlayer);
}
