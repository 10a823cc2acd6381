using Engine.UI;
using Orvat.DeveVudodad.City.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>What somebody says, and over which place it floats for how long.</summary>
public sealed record CharacterBubbleHintData(Transform CharacterTransform, string Phrase, float Seconds);

/// <summary>The bubble in which people of a scene speak. It is as wide as its text needs.</summary>
public sealed class CharacterBubbleHint : FrameworkBehaviour<ILocalization>, IDataConsumer
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _message = null!;
    [Authored] private FloatRange _width = new(150, 330);
    [Authored] private Vector2 _border = new(56, 52);

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<CharacterBubbleHintData>() is not { } data)
            return;
        GetComponent<IDynamicObjectGui>()?.Initialize(data.CharacterTransform);
        _message.Value = _localization.GetLocalizedReactiveProperty(data.Phrase).CurrentValue;
        Fit();
        GameTimer.After(data.Seconds, () => GetComponent<IView>()?.Hide(), owner: this);
    }

    private void Fit()
    {
        var width = Math.Clamp(_message.GetPreferredSize().X, _width.Min, _width.Max);
        ((RectTransform)Transform).SetSize(new Vector2(width, _message.GetPreferredSize(width).Y) + _border);
    }
}
