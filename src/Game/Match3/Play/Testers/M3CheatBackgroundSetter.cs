using Engine.UI;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows the background that a tester chose.</summary>
public sealed class M3CheatBackgroundSetter : Component
{
    [Inject(Optional = true)] private Match3SceneSubmoduleCheatsPart? _testers = null;

    protected override void OnStart() => _testers?.OnBackgroundChanged += Show;

    protected override void OnDestroy() => _testers?.OnBackgroundChanged -= Show;

    private void Show(Sprite background) => SceneObject.RequireComponent<Image>().Sprite = background;
}
