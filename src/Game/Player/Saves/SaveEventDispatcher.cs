using Orvat.Framework.Saves;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Saves;

public sealed class SaveEventDispatcher(SignalBus signalBus, IScenes scenes) : ISaveEventDispatcher, IInitializable, IDisposable
{
    public event Action? OnBeforeApplicationQuit;

    public event Action<bool>? OnBeforeApplicationFocus;

    public void Initialize()
    {
        ApplicationEvents.FocusChanged += OnFocusChanged;
        ApplicationEvents.Quitting += OnQuitting;
        scenes.OnSceneUnload += OnSceneUnload;
    }

    public void Dispose()
    {
        ApplicationEvents.FocusChanged -= OnFocusChanged;
        ApplicationEvents.Quitting -= OnQuitting;
        scenes.OnSceneUnload -= OnSceneUnload;
    }

    public void FireSaveSignal(SaveTrigger trigger) => signalBus.Fire(new SaveSignal(trigger));

    private void OnFocusChanged(bool hasFocus)
    {
        OnBeforeApplicationFocus?.Invoke(hasFocus);
        if (!hasFocus)
            FireSaveSignal(SaveTrigger.ApplicationUnfocus);
    }

    private void OnQuitting()
    {
        OnBeforeApplicationQuit?.Invoke();
        FireSaveSignal(SaveTrigger.ApplicationQuit);
    }

    private void OnSceneUnload() => FireSaveSignal(SaveTrigger.SceneUnload);
}
