/*
 * Drives a text field with scripted keys, taps, drags and the clipboard, and checks its value, its
 * caret and the events it raises. xUnit builds the class anew for each test, so the constructor
 * gives each one a fresh stage and field. All three events go into one list, which lets a test
 * check their order as well as their content. Each test calls Tap to select the field, since text
 * typed before that is lost.
 */
using System.Text;
using Engine.UI;

namespace Engine.Tests;

public class TextFieldTests
{
    private readonly Stage _stage = new();
    private readonly TextField _field;
    private readonly List<string> _told = [];

    public TextFieldTests()
    {
        _field = _stage.Add<TextField>(new Rect(100, 100, 300, 60));
        _field.SceneObject.AddComponent<Image>();
        _field.Label = Add<Text>();
        (_field.Label.Alignment, _field.Label.IsRaycastTarget) = (TextAlignment.Left, false);
        _field.Caret = Add<Image>();
        _field.Caret.Rect.SizeDelta = new Vector2(4, 60);
        _field.Selected += () => _told.Add("selected");
        _field.Changed += text => _told.Add(text);
        _field.Ended += text => _told.Add($"ended {text}");
    }

    private ScriptedInput Player => _stage.Player;

    [Fact]
    public void WhatIsTypedStandsInTheFieldAndSetsOffNothingElse()
    {
        // Counts the frames in which it sees W or Enter go down, to show whether keys meant for
        // the field get past it.
        var other = _stage.Add<KeyListener>(default);
        Player.Type("lost");
        Tap();
        Player.Type("<b>");
        // Many try that for the whole screen.
        Player.Press(Key.Enter, 1, Key.LeftAlt);
        // A pressed key is not typed text: W adds nothing to the value, and the listener must not
        // hear it either.
        Player.Press(Key.W);
        Player.Press(Key.Enter);
        Player.Type("lost");
        Assert.Equal(["selected", "<b>", "ended <b>"], _told);
        // The label shows "<b>" as three characters and does not take it for markup.
        Assert.Equal(3, _field.Label!.CharacterCount);
        Assert.Equal(0, other.Heard);
        // Enter has ended the editing, so from here on the key reaches the rest of the scene.
        Player.Press(Key.W);
        Assert.Equal(1, other.Heard);
    }

    [Fact]
    public void EnterPressesTheButtonThatTakesWhatIsWritten()
    {
        _field.EnterButton = _stage.Add<Button>(new Rect(100, 0, 300, 60));
        _field.EnterButton.Clicked += () => _told.Add("taken");
        Tap();
        Player.Type("Tess");
        Player.Press(Key.Enter);
        // With a button that can't be pressed, Enter does nothing: neither "ended" nor "taken" is
        // told after the second "selected", and the field stays selected.
        _field.EnterButton.Interactable = false;
        Tap();
        Player.Press(Key.Enter);
        Assert.Equal(["selected", "Tess", "ended Tess", "taken", "selected"], _told);
        Assert.True(_field.IsSelected);
    }

    [Fact]
    public void ArrowsLeadToTheEndsOfALineAndThenOutOfIt()
    {
        var above = _stage.Add<Button>(new Rect(100, 200, 300, 60));
        above.SceneObject.AddComponent<Image>();
        Tap();
        Player.Type("Tess");
        Player.Press(Key.Up);
        // The first Up stays inside the field; the second finds no further to go and selects the
        // button above, which ends the editing.
        Assert.True(_field.IsSelected);
        Player.Press(Key.Up);
        Assert.True(above.IsSelected);
        Assert.Equal("ended Tess", _told[^1]);
        Player.Press(Key.Down);
        Assert.True(_field.IsSelected);
    }

    [Fact]
    public void EscapeTakesBackAndAPressElsewhereKeeps()
    {
        _field.Value = "Hollin";
        Tap();
        Player.Type("!");
        Player.Press(Key.Escape);
        Assert.Equal("Hollin", _field.Value);
        Tap();
        Player.Type("?");
        Player.Tap(new Vector2(600, 600));
        Assert.Equal("Hollin?", _field.Value);
        // The skipped first entry is "Hollin" from setting Value above, since a change by code is
        // told too. Escape is told as a change back to the old text before the end.
        Assert.Equal(["selected", "Hollin!", "Hollin", "ended Hollin", "selected", "Hollin?", "ended Hollin?"], _told.Skip(1));

        // With nothing to take back it closes the window around.
        Tap();
        var isHeard = false;
        // The subscription lasts for this one press, and |= keeps a hit from being wiped out by a
        // later frame of it.
        using (FrameLoop.Subscribe(FramePhase.Update, () => isHeard |= Input.WentDown(Key.Escape)))
            Player.Press(Key.Escape);
        Assert.True(isHeard);

        Tap();
        // Switching the object off ends the editing as well, and the text is kept.
        _field.SceneObject.SetActive(false);
        Assert.Equal("ended Hollin?", _told[^1]);
        Assert.False(_field.IsSelected);
    }

    [Fact]
    public void TheFirstPressMayMarkAllSoThatTypingBeginsAnew()
    {
        (_field.MarksAllAtFirst, _field.Value) = (true, "Player#1234567");
        Tap();
        Player.Type("Usko");
        Assert.Equal("Usko", _field.Value);
        Tap();
        Player.Type("!");
        // The second tap only places the caret, so "!" joins "Usko": 4 + 1 = 5 characters.
        Assert.Equal(5, _field.Value.Length);
    }

    [Fact]
    public void KeysMoveMarkEraseCopyAndPaste()
    {
        // The emoji is a thumb and a skin tone, four UTF-16 units in all, yet one Backspace has to
        // take the whole of it.
        _field.Value = "one two 👍🏽";
        Tap();
        Player.Press(Key.Backspace);
        Assert.Equal("one two ", _field.Value);
        // From the end of "one two " this jumps to before "two"; Shift and End then mark "two "
        // for cutting.
        Player.Press(Key.Left, 1, Key.LeftControl);
        Player.Press(Key.End, 1, Key.LeftShift);
        Player.Press(Key.X, 1, Key.LeftControl);
        Assert.Equal(("one ", "two "), (_field.Value, Device.Clipboard));
        Player.Press(Key.Home);
        Player.Press(Key.V, 1, Key.LeftControl);
        Assert.Equal("two one ", _field.Value);
        // After pasting, the caret stands behind "two ". Right passes the "o" and Delete takes the
        // "n" after it.
        Player.Press(Key.Right);
        Player.Press(Key.Delete);
        Assert.Equal("two oe ", _field.Value);
        Player.Press(Key.A, 1, Key.LeftControl);
        Player.Type("x");
        Assert.Equal("x", _field.Value);
    }

    [Fact]
    public void AHeldBackspaceRepeatsAfterAPause()
    {
        _field.Value = new string('a', 40);
        Tap();
        // Held this briefly, the key erases once, 40 to 39. The longer hold below must erase
        // between 9 and 24 more, a range that leaves room for the exact pace.
        Player.Press(Key.Backspace, 20);
        Assert.Equal(39, _field.Value.Length);
        Player.Press(Key.Backspace, 60);
        Assert.InRange(_field.Value.Length, 15, 30);
    }

    /// <summary>
    /// Characters that don't fit are dropped one by one and use up none of the four places:
    /// "-1-2.5x" loses the second minus, the point and the "x", which leaves "-125".
    /// </summary>
    [Theory]
    [InlineData(TextFieldKind.WholeNumber, "-1-2.5x", "-125")]
    [InlineData(TextFieldKind.Number, "1.5,0-", "1.50")]
    [InlineData(TextFieldKind.Anything, "Зо я\n7!", "Зоя7")]
    public void TakesOnlyWhatFits(TextFieldKind kind, string typed, string expected)
    {
        _field.Kind = kind;
        _field.MaxLength = 4;
        if (kind == TextFieldKind.Anything)
            _field.Filter = Rune.IsLetterOrDigit;
        Tap();
        Device.Clipboard = typed;
        Player.Press(Key.V, 1, Key.LeftControl);
        Assert.Equal(expected, _field.Value);
    }

    [Fact]
    public void AReadOnlyTextCanOnlyBeCopied()
    {
        _field.Value = "id-17";
        _field.IsReadOnly = true;
        Tap();
        Player.Type("x");
        Player.Press(Key.Backspace);
        Player.Press(Key.A, 1, Key.LeftControl);
        Player.Press(Key.X, 1, Key.LeftControl);
        Player.Press(Key.C, 1, Key.LeftControl);
        Assert.Equal(("id-17", "id-17"), (_field.Value, Device.Clipboard));
    }

    [Fact]
    public void TheFingerPlacesTheCaretAndMarksAndALongTextFollowsTheCaret()
    {
        _field.Value = "WWWWWWWWWWWWWWWWWWWWWWWW";
        Tap();
        // The text is wider than the field, so it is shifted to keep the caret in view: at most
        // 296, which is the width of 300 less the caret's own 4.
        Assert.InRange(_field.Caret!.Rect.AnchoredPosition.X, 250, 296);
        Player.Press(Key.Home);
        Assert.Equal(0, _field.Caret.Rect.AnchoredPosition.X);

        _field.Value = "WWWWWWWW";
        var letter = _field.Label!.GetPreferredSize().X / 8;
        // The field begins at x = 100. 2.2 letters in is nearest to the gap after the second, 3.9
        // to the gap after the fourth, so two letters are marked and "-" replaces them.
        Player.Drag(new Vector2(100 + letter * 2.2f, 130), new Vector2(100 + letter * 3.9f, 130));
        Player.Type("-");
        Assert.Equal("WW-WWWW", _field.Value);
    }

    [Fact]
    public void APressInALongLetterMeansTheLineThatIsSeenAndTheWheelTurnsIt()
    {
        _field.HasLines = true;
        // Label and caret hang from the upper left corner, so that lines are laid out from the top
        // down.
        foreach (var graphic in (Graphic[])[_field.Label!, _field.Caret!])
            graphic.Rect.AnchorMin = graphic.Rect.AnchorMax = graphic.Rect.Pivot = new Vector2(0, 1);
        // Nine lines, "0" to "8", are more than the field can show. The first tap therefore lands
        // in line "0", and the one after scrolling in "7" or "8".
        _field.Value = string.Join('\n', Enumerable.Range(0, 9));
        Tap();
        Player.Type("-");
        Assert.StartsWith("0-\n1", _field.Value);

        Player.Scroll(new Vector2(395, 130), new Vector2(0, -20));
        Stage.Step(2);
        Tap();
        Player.Type("+");
        Assert.Matches("[78]\\+", _field.Value);
    }

    private T Add<T>() where T : Graphic => _stage.Add<T>(new Rect(0, 0, 300, 60), _field.SceneObject);

    private void Tap()
    {
        // The point is 5 inside the right edge and at half height, so the caret comes to stand
        // behind a short text.
        Player.Tap(new Vector2(395, 130));
        // Two taps in a row would mark a word.
        Stage.Step(30);
    }

    private sealed class KeyListener : Component
    {
        public int Heard { get; private set; }

        protected override void OnUpdate() => Heard += Input.WentDown(Key.W) || Input.WentDown(Key.Enter) ? 1 : 0;
    }
}
