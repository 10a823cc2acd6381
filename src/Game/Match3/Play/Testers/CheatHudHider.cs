using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Empties the HUD beside it while testers want to see none.</summary>
public sealed class CheatHudHider : Component
{
    [Inject(Optional = true)] private Match3SceneSubmoduleCheatsPart? _testers = null;

    protected override void OnStart() => _testers?.OnHudShowingChanged += Show;

    protected override void OnDestroy() => _testers?.OnHudShowingChanged -= Show;

    private void Show(bool isShown)
    {
        var controller = SceneObject.RequireComponent<HudController>();
        if (isShown)
            controller.ApplyDefaultHudState();
        else
            controller.ApplyEmptyHudState();
    }
}
