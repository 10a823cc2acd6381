/*
 * Owns the button and the panel of the cheats, and passes on the pages' coming and going as
 * events. Initialize creates the button; the panel is created under it on ShowCheatsPanel and
 * destroyed on HideCheatsPanel, with IsWindowVisible following both.
 */
using R3;

namespace Orvat.Framework.Cheats.Impl;

/// <inheritdoc cref="ICheats"/>
public sealed class CheatsModule(CheatsResourcesProvider resources, IInstantiator instantiator, SignalBus signalBus) : ICheats, IInitializable, IDisposable
{
    private SceneObject? _button;
    private SceneObject? _panel;

    public event Action<IBaseCheatsPart>? OnCheatPartBind;

    public event Action<IBaseCheatsPart>? OnCheatPartUnbind;

    public ReactiveProperty<bool> IsWindowVisible { get; } = new(false);

    public ReactiveProperty<bool> IsCheatsButtonActive { get; } = new(true);

    public ReactiveProperty<bool> IsCheatsButtonVisible { get; } = new(true);

    public ReactiveProperty<bool> IsCheatsComponentsVisible { get; } = new(true);

    public void Initialize()
    {
        signalBus.Fire(new OnCheatsEnabledSignal());
        _button = instantiator.Create(resources.CheatsButton);
    }

    public void Dispose() => _button?.Destroy();

    /// <summary>
    /// Nothing is stored here: a page announced before anyone subscribes is lost.
    /// </summary>
    public void InvokeBindCheatPart(IBaseCheatsPart part) => OnCheatPartBind?.Invoke(part);

    public void InvokeUnbindCheatPart(IBaseCheatsPart part) => OnCheatPartUnbind?.Invoke(part);

    public void ShowCheatsPanel()
    {
        // A second call while the panel is open must not create another.
        if (_panel.Exists())
            return;
        _panel = instantiator.Create(resources.CheatsPanel, _button);
        IsWindowVisible.Value = true;
    }

    public void HideCheatsPanel()
    {
        // Hiding without an open panel does no harm, as the missing object is skipped.
        _panel.OrNone()?.Destroy();
        _panel = null;
        IsWindowVisible.Value = false;
    }

    public void RebuildCheatsPanelView()
    {
        if (_panel.Exists())
            _panel.RequireComponent<CheatsPanel>().RebuildView();
        else
            Log.Exception(new InvalidOperationException("#CheatsModule#Unable to RebuildCheatsPanelView because cheatsPanel game object is null"));
    }
}
