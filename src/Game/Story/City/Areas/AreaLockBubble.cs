using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Input.Impl;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>The lock over a closed area. A press goes there and tells more.</summary>
public sealed class AreaLockBubble : FrameworkBehaviour<CityModule>, IDataConsumer
{
    [Inject] private CityModule _cityModule = null!;
    [Inject] private IUskoCityCameraController _camera = null!;
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private Button _button = null!;
    [Authored] private SceneObject? _areaInfoWindowTemplate = null;

    private AreaViewData? _area;

    public void SetData(IDataProvider? dataProvider)
    {
        _area = dataProvider?.GetData<AreaViewData>();
        if (_area?.TransformLockPlaceholder is { } place)
            GetComponent<IDynamicObjectGui>()?.Initialize(place);
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _button.Clicked += OnPressed;
        _cityModule.OnAreaUnlocked += OnAreaUnlocked;
    }

    protected override void OnDestroy()
    {
        if (_cityModule is not null)
            _cityModule.OnAreaUnlocked -= OnAreaUnlocked;
    }

    private void OnPressed()
    {
        if (_area?.TransformLockPlaceholder is { } place)
            _camera.MoveToPosition(place.Position, ShowInfo);
    }

    private void ShowInfo()
    {
        if (_areaInfoWindowTemplate is not null)
            _viewStack.ShowModalView(new ViewData(_areaInfoWindowTemplate, LayersId.Main, new DataProvider(_area))).Forget();
    }

    private void OnAreaUnlocked(int areaId)
    {
        if (_area is null || (int)_area.AreaId != areaId)
            return;
        _button.Clicked -= OnPressed;
        GetComponent<IView>()?.Hide();
    }
}
