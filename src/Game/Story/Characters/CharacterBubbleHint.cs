using Engine.UI;
using Orvat.DeveVudodad.City.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>What somebody says or thinks of, and over which place it floats for how long.</summary>
public sealed record CharacterBubbleHintData(Transform CharacterTransform, string Phrase, Sprite? Picture, float Seconds);

/// <summary>
/// The bubble in which people of a scene speak. It is as wide as its text needs. As long as its person is seen it stays on the screen, and only its tail
/// follows them to the edge.
/// </summary>
public sealed class CharacterBubbleHint : FrameworkBehaviour<ILocalization>, IDataConsumer
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _message = null!;
    [Authored] private FloatRange _width = new(150, 330);
    [Authored] private Vector2 _border = new(56, 52);
    [Authored] private Image _picture = null!;
    [Authored] private RectTransform _body = null!;
    [Authored] private Vector2 _pictureSize = new(112, 116);
    [Authored] private float _edge = 12;

    /// <summary>The tail needs as much of the body over it.</summary>
    [Authored] private float _tail = 50;

    private RectTransform? _canvas;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<CharacterBubbleHintData>() is not { } data)
            return;
        GetComponent<IDynamicObjectGui>()?.Initialize(data.CharacterTransform);
        _canvas = SceneObject.GetComponentInParents<Canvas>()?.Transform as RectTransform;
        _picture.Sprite = data.Picture;
        _picture.SceneObject.SetActive(data.Picture is not null);
        if (data.Picture is null)
            _message.Value = _localization.GetLocalizedReactiveProperty(data.Phrase).CurrentValue;
        Fit(data.Picture is null);
        GameTimer.After(data.Seconds, () => GetComponent<IView>()?.Hide(), owner: this);
    }

    protected override void OnLateUpdate()
    {
        if (_canvas is null)
            return;
        var bubble = (RectTransform)Transform;
        var place = bubble.AnchoredPosition.X;
        var room = Math.Max(0, (_canvas.Rect.Size.X - bubble.Rect.Size.X) / 2 - _edge);
        var reach = Math.Max(0, bubble.Rect.Size.X / 2 - _tail);
        _body.AnchoredPosition = _body.AnchoredPosition with { X = Math.Clamp(Math.Clamp(place, -room, room) - place, -reach, reach) };
    }

    private void Fit(bool isText)
    {
        if (!isText)
        {
            ((RectTransform)Transform).SetSize(_pictureSize);
            return;
        }
        var width = Math.Clamp(_message.GetPreferredSize().X, _width.Min, _width.Max);
        ((RectTransform)Transform).SetSize(new Vector2(width, _message.GetPreferredSize(width).Y) + _border);
    }
}
