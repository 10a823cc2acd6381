/*
 * Shows an entry as a text field with a button, whose click converts the text and hands it to the
 * entry's action.
 */
using System.Globalization;
using Engine.UI;

namespace Orvat.Framework.Cheats.Impl;

public sealed class CheatWithInputView : Component, ICheatsView
{
    [Authored] private Text _placeholder = null!;
    [Authored] private TextField _field = null!;
    [Authored] private Button _button = null!;

    public void Init(CheatItem item)
    {
        // The last parameter decides what may be typed, so an action without parameters fails
        // here.
        var type = item.Action.Method.GetParameters()[^1].ParameterType;
        _placeholder.Value = item.Label;
        // An unsupported type such as bool throws here, while the view is set up, not at the
        // click.
        _field.Kind = KindOf(type);
        _button.Clicked += () =>
        {
            // An empty field does nothing, which also spares the conversion an empty number.
            if (_field.Value.Length > 0)
                item.Action.DynamicInvoke(Read(_field.Value, type));
        };
    }

    private static TextFieldKind KindOf(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 => TextFieldKind.WholeNumber,
        TypeCode.Decimal or TypeCode.Single or TypeCode.Double => TextFieldKind.Number,
        TypeCode.String => TextFieldKind.Anything,
        _ => throw new NotImplementedException($"Nobody can type a {type.Name}"),
    };

    /// <summary>A comma counts as a point, whatever the tester's system makes of it.</summary>
    private static object Read(string text, Type type) =>
        type == typeof(string) ? text : Convert.ChangeType(text.Replace(',', '.'), type, CultureInfo.InvariantCulture);
}
