using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>What a lesson says, and how. The lesson's graph writes it; the bubble that was given it follows its events.</summary>
public sealed class TutorialHintData
{
    public event Action? OnHintDataShow;

    public event Action<TutorialHintData>? OnHindDataUpdate;

    public event Action? OnHintHide;

    /// <summary>The same in all languages.</summary>
    public string Name { get; set; } = "";

    /// <summary>None leaves the picture that was there.</summary>
    public Sprite? Portait { get; set; }

    /// <summary>Nothing leaves the text that was there.</summary>
    public string Phrase { get; set; } = "";

    public bool IsFlipDialog { get; set; }

    public bool IsEnableContinueText { get; set; }

    public bool IsWordWrapping { get; set; }

    public Vector3 Position { get; set; }

    public Vector2 AnchorsMin { get; set; }

    public Vector2 AnchorsMax { get; set; }

    /// <summary>In degrees.</summary>
    public Vector3 Rotation { get; set; }

    /// <summary>Called each time the bubble has come, changed or gone.</summary>
    public Action? Complete { get; set; }

    public void InvokeShow() => OnHintDataShow?.Invoke();

    public void InvokeDataUpdate() => OnHindDataUpdate?.Invoke(this);

    public void InvokeHide() => OnHintHide?.Invoke();
}

/// <summary>A bubble that is shown, as graphs pass it on.</summary>
public sealed record TutorialHintViewWrapper(IView View, TutorialHintData HintData) : ViewWrapper(View);
