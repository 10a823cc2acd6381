using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization.Impl;

namespace Orvat.Framework.Scenes.Impl;

/// <summary>A loading screen whose label shows only when it is told to, or when loading takes long.</summary>
public sealed class LoadingScreen : Component
{
    [Authored] private SceneObject _label = null!;

    /// <summary>Seconds until the label shows by itself.</summary>
    [Authored] private float _patience = float.PositiveInfinity;

    /// <summary>What goes on meanwhile: another line each time.</summary>
    [Authored] private LocalizationText? _hint = null;
    [Authored] private string[] _hintKeys = [];

    private float _shownFor;
    private int _turn;

    public void SetData() => _label.SetActive(true);

    protected override void OnEnable()
    {
        _shownFor = 0;
        _label.SetActive(false);
        if (_hintKeys.Length > 0)
            _hint?.UpdateLocaleKey(_hintKeys[_turn++ % _hintKeys.Length]);
    }

    protected override void OnUpdate()
    {
        _shownFor += GameTime.Unscaled.Delta;
        if (_shownFor >= _patience && !_label.IsActiveSelf)
            SetData();
    }
}

/// <summary>Is simply there when the program starts, because there is nothing to fade from. Later it comes over the scene that goes.</summary>
public sealed class LoadingScreenView : TweenView
{
    private bool _hasBeenSeen;

    public override void Show()
    {
        if (_hasBeenSeen)
        {
            base.Show();
            return;
        }
        _hasBeenSeen = true;
        OnShowAnimation?.CreateTweenSequence(Target).GoToEnd();
        Init(ViewState.Visible);
    }
}

public sealed class ScenesResourcesProvider : DataAsset
{
    [Authored] private AssetReference<SceneObject> _loadingScreen = new();

    /// <summary>The template that is shown while scenes change.</summary>
    public IAssetReference<SceneObject> LoadingScreen => _loadingScreen;
}
