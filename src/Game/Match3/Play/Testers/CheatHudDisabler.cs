namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Keeps its object away while testers have the HUD switched off.</summary>
public sealed class CheatHudDisabler : Component
{
    private const string Reason = "a tester has the HUD switched off";

    [Inject(Optional = true)] private Match3SceneSubmoduleCheatsPart? _testers = null;

    protected override void OnStart() => _testers?.OnHudActivityChanged += Show;

    protected override void OnEnable()
    {
        if (_testers is { IsHudEnabled: false })
            SceneObject.SetActive(false, Reason);
    }

    protected override void OnDestroy() => _testers?.OnHudActivityChanged -= Show;

    private void Show(bool isEnabled) => SceneObject.SetActive(isEnabled, Reason);
}
