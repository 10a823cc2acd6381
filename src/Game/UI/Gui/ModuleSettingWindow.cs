using System.Collections;
using R3;

namespace Orvat.Framework.Gui;

/// <summary>Asks a developer to choose, wherever the game is.</summary>
public static class ModuleSettingWindow
{
    private const string Template = "debug/modal-window";

    public static ModalWindow Show(string name, IReadOnlyCollection<ModalWindowParam> windowParams)
    {
        var window = Engine.Assets.Load<ModalWindow>(Template)!.Create();
        window.SceneObject.Name = $"Modal Window {name}";
        window.SetParams(name, windowParams);
        window.Show();
        window.State.Where(state => state == ViewState.Invisible).Take(1).Subscribe(_ => window.Hide());
        return window;
    }

    /// <summary>The steps of a routine that ends when the window is closed.</summary>
    public static IEnumerator ShowAsync(string name, IReadOnlyCollection<ModalWindowParam> windowParams)
    {
        var window = Show(name, windowParams);
        while (window.State.CurrentValue == ViewState.Visible)
            yield return null;
    }
}
