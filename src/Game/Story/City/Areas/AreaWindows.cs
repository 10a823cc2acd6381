using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Localization;
using Orvat.Framework.Localization.Impl;
using Orvat.Framework.Utilities;
using R3;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Tells what an area is and when it opens.</summary>
public sealed class AreaInfoWindow : FrameworkBehaviour<IAssets>, IDataConsumer
{
    [Inject] private IAssets _assets = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Image? _image = null;
    [Authored] private Text _text = null!;

    private Sprite? _loaded;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<AreaViewData>() is not { } area)
            return;
        _localization.GetLocalizedReactiveProperty(area.AreaTextHint).SubscribeToText(_text).AddTo(this);
        if (_image is null || area.AssetReferenceAreaImage is null)
            return;
        _loaded = _assets.GetAsset(area.AssetReferenceAreaImage);
        if (_loaded is not null)
            _image.Sprite = _loaded;
    }

    protected override void OnDestroy()
    {
        if (_loaded is not null)
            _assets.UnloadAsset(_loaded);
    }
}

/// <summary>A few words at the place that was touched, wholly on the screen.</summary>
public sealed class AreaMessageWindow : Component, IDataConsumer
{
    [Authored] private LocalizationText? _text = null;

    public void SetData(IDataProvider? dataProvider)
    {
        if (_text is not null && dataProvider?.GetData<AreaViewData>() is { AreaTextHint.Length: > 0 } area)
            _text.UpdateLocaleKey(area.AreaTextHint);
        var place = GetComponent<ICitySceneGui>();
        if (place is null)
            return;
        if (dataProvider?.GetData<PointerEvent>() is { } click && Camera.Main is { } camera)
            place.WorldAnchor = camera.ScreenToWorld(KeepOnScreen(click.Position));
        else
            Log.Error("PointerEventData is null!");
        place.ForceUpdatePosition();
    }

    private Vector2 KeepOnScreen(Vector2 point)
    {
        if (SceneObject.GetComponentInParents<Canvas>()?.Transform is not RectTransform canvas || Transform is not RectTransform rect)
            return point;
        var half = rect.Size / 2 * (Screen.Size / canvas.Size);
        return Vector2.Clamp(point, Vector2.Min(half, Screen.Size / 2), Vector2.Max(Screen.Size - half, Screen.Size / 2));
    }
}
