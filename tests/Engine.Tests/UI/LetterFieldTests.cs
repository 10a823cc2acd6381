using Engine.UI;

namespace Engine.Tests;

public class LetterFieldTests
{
    private readonly Stage _stage = new();
    private readonly TextField _field;

    public LetterFieldTests()
    {
        _field = _stage.Add<TextField>(new Rect(100, 100, 300, 120));
        _field.SceneObject.AddComponent<Image>();
        _field.HasLines = true;
        _field.Label = _stage.Add<Text>(new Rect(0, 0, 300, 120), _field.SceneObject);
        (_field.Label.Alignment, _field.Label.IsRaycastTarget) = (TextAlignment.TopLeft, false);
        _stage.Player.Tap(new Vector2(395, 130));
        Stage.Step(30);
    }

    [Fact]
    public void EnterBeginsALineAndKeysWalkBetweenLines()
    {
        Write("one");
        _stage.Player.Press(Key.Enter);
        Write("two");
        _stage.Player.Press(Key.Up);
        Write("!");
        _stage.Player.Press(Key.Home);
        Write("-");
        _stage.Player.Press(Key.Down);
        _stage.Player.Press(Key.End);
        Write("?");
        Assert.Equal("-one!\ntwo?", _field.Value);
        _stage.Player.Press(Key.Escape);
        Assert.Equal("-one!\ntwo?", _field.Value);
        Assert.False(_field.IsSelected);
    }

    [Fact]
    public void ALongLetterIsMarkedLineByLineAndFollowsTheCaret()
    {
        for (var line = 0; line < 6; line++)
        {
            Write("WWW");
            _stage.Player.Press(Key.Enter);
        }
        Assert.True(_field.Label!.Rect.AnchoredPosition.Y > 0);
        for (var line = 0; line < 7; line++)
            _stage.Player.Press(Key.Up);
        Assert.Equal(0, _field.Label.Rect.AnchoredPosition.Y);
        _stage.Player.Press(Key.Down, 1, Key.LeftShift);
        _stage.Player.Press(Key.Right, 1, Key.LeftShift);
        Write("-");
        Assert.StartsWith("-WW\nWWW\n", _field.Value);
    }

    private void Write(string text) => _stage.Player.Type(text);
}
