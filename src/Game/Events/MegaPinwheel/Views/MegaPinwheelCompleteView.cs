using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.MegaPinWheelModule.Impl;

/// <summary>The stronger ball flies into the middle, and after a tap to the button behind which it waits.</summary>
public sealed class MegaPinwheelCompleteView : Component, IDataConsumer
{
    [Authored] private Button _button = null!;
    [Authored] private Transform _flyObject = null!;
    [Authored] private Transform _centerTransform = null!;
    [Authored] private ITweenSequenceData _flyToCenterTweenSequenceData = null!;
    [Authored] private ITweenSequenceData _flyToPlayButtonTweenSequenceData = null!;

    /// <summary>Seen where the ball slips behind the button.</summary>
    [Authored] private SceneObject _flyToButtonVfxTemplate = null!;

    /// <summary>Seen while the ball rests.</summary>
    [Authored] private List<SceneObject> _words = [];

    private MegaPinwheelCompleteAnimationData _data = null!;

    public void SetData(IDataProvider? dataProvider) => _data = dataProvider!.GetData<MegaPinwheelCompleteAnimationData>()!;

    protected override void OnStart()
    {
        _button.Interactable = true;
        _button.Clicked += Leave;
        PlayAsync(_flyToCenterTweenSequenceData, _data.StartFlyTransform, _centerTransform).Forget();
    }

    protected override void OnDestroy() => _button.Clicked -= Leave;

    private void Leave()
    {
        _button.Clicked -= Leave;
        _words.ForEach(part => part.SetActive(false));
        LeaveAsync().Forget();
    }

    private async ValueTask LeaveAsync()
    {
        await PlayAsync(_flyToPlayButtonTweenSequenceData, _flyObject, _data.PlayButtonTransform);
        if (IsDestroyed)
            return;
        if (_data.PlayButtonTransform.OrNone() is { } playButton)
            _flyToButtonVfxTemplate.Create(playButton.SceneObject);
        SceneObject.RequireComponent<IView>().Hide();
    }

    /// <summary>The window with the icon and the button may have been closed meanwhile. Then the ball stays where it is.</summary>
    private ValueTask PlayAsync(ITweenSequenceData flight, Transform from, Transform to) =>
        flight.FlyAsync(_flyObject, (from.OrNone() ?? to).Position, (to.OrNone() ?? from).Position, DestroyToken);
}
