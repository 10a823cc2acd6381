using Engine.UI;
using Orvat.Framework.Cheats;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.Framework.InputModule.Cheats;

/// <summary>Tints what a notch leaves of the screen.</summary>
public sealed class SafeAreaCheatsPart : BaseCheatsPart
{
    /// <summary>Over the game, and below the testers' panel.</summary>
    private const int SortingOrder = 30000;

    [Inject] private Container _container = null!;

    private SceneObject? _tint;

    [Cheat]
    public CheatItem ShowSafeArea() => Toggle("Tech/Screen", "Show safe area", () => _tint.Exists(), Show);

    public override void Dispose()
    {
        Show(false);
        base.Dispose();
    }

    private void Show(bool isShown)
    {
        _tint.OrNone()?.Destroy();
        if (!isShown)
            return;
        _tint = new SceneObject("SafeArea", isRect: true);
        _tint.AddComponent<Canvas>().SortingOrder = SortingOrder;
        _tint.KeepAcrossScenes();
        var panel = new SceneObject("Panel", _tint, isRect: true);
        ((RectTransform)panel.Transform).SizeDelta = Vector2.Zero;
        _container.AddComponent<SafeCanvas>(panel).SetBordersVisibleState(true);
    }
}
