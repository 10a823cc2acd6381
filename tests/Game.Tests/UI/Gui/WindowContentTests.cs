using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Gui;

/// <summary>What every window of the game keeps to.</summary>
public sealed class WindowContentTests : HostTest
{
    /// <summary>The ground that texts stand on where it is darkest.</summary>
    private static readonly Color Well = Color.Parse("#ecdcbd");

    [Theory]
    [InlineData("ui/text/body")]
    [InlineData("ui/text/heading")]
    [InlineData("ui/text/note")]
    [InlineData("ui/text/button-quiet")]
    public void TextsStandOutFromPaper(string style)
    {
        var text = Assets.Load<TextStyle>(style)!;
        Assert.True((Brightness(Well) + 0.05) / (Brightness(text.Bottom) + 0.05) >= 4.5);
    }

    /// <summary>Else the wheel and a drag go on to the camera, and move what lies behind.</summary>
    [Fact]
    public void EveryWindowHasTheFocus()
    {
        var windows = Assets.Entries.Where(static entry => entry.Kind == ContentKind.Template).ToList()
            .Select(static entry => Assets.TryLoad<SceneObject>(entry.Id, out var template) ? template : null).OfType<SceneObject>()
            .Where(static template => template.GetComponent<HudBehaviour>() is not null).ToList();
        Assert.NotEmpty(windows);
        Assert.Empty(windows.Where(static window => window.GetComponent<IFocused>() is null).Select(static window => window.Name));
    }

    private static double Brightness(Color color) => 0.2126 * Linear(color.R) + 0.7152 * Linear(color.G) + 0.0722 * Linear(color.B);

    private static double Linear(float channel) => channel <= 0.04045 ? channel / 12.92 : Math.Pow((channel + 0.055) / 1.055, 2.4);
}
