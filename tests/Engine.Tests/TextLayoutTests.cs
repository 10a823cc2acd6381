namespace Engine.Tests;

public class TextLayoutTests
{
    private readonly TextLayout _layout = new();

    public TextLayoutTests() => RunOnce.Run();

    [Theory]
    [InlineData("one two three", 115, "one two |three")]
    [InlineData("one\ntwo", 1000, "one\n|two")]
    [InlineData("unbreakable", 60, "unb|reak|able")]
    [InlineData("日本語の文。次", 60, "日本|語の|文。|次")]
    [InlineData("Player#1234567", 140, "Player#|1234567")]
    [InlineData("one lis-en two", 115, "one |lis-en |two")]
    [InlineData("unbreak-able", 130, "unbreak-|able")]
    [InlineData("one two six ten", 175, "one two |six ten")]
    [InlineData("風で手紙が飛ばされました。接続を確認してください。", 280, "風で手紙が|飛ばされました。|接続を|確認してください。")]
    [InlineData("すべての石を吹き飛ばします", 200, "すべての石を|吹き飛ばします")]
    [InlineData("小包をあける", 90, "小包を|あける")]
    [InlineData("one two « three » !", 150, "one two |« three » !")]
    [InlineData("<color=#ff0000ff>red</color> <b>x</b> <3", 1000, "red x <3")]
    public void BreaksLinesWhereReadersExpectIt(string text, float width, string expected)
    {
        _layout.Arrange(text, TextStyle.Plain, 28, width);
        var lines = _layout.Lines.Select(line =>
            string.Concat(_layout.Glyphs.Skip(line.First).Take(line.Count).Select(glyph => char.ConvertFromUtf32(glyph.Character))));
        Assert.Equal(expected, string.Join("|", lines));
    }

    /// <summary>Escaped, for editors turn them round as well.</summary>
    [Theory]
    [InlineData("\u05D0\u05D1\u05D2", "\u05D2\u05D1\u05D0")]
    [InlineData("Hi \u05D0\u05D1 \u05D2\u05D3!", "Hi \u05D3\u05D2 \u05D1\u05D0!")]
    [InlineData("\u05D0\u05D1 12 \u05D2", "\u05D2 12 \u05D1\u05D0")]
    [InlineData("\u05D0\u05D1 Tess \u05D2\u05D3", "\u05D1\u05D0 Tess \u05D3\u05D2")]
    public void WhatIsReadFromRightToLeftStandsSo(string text, string seen)
    {
        _layout.Arrange(text, TextStyle.Plain, 28, 1000);
        Assert.Equal(seen, string.Concat(_layout.Glyphs.OrderBy(static glyph => glyph.X).Select(static glyph => (char)glyph.Character)));
    }

    [Fact]
    public void ALetterThatNoFontHasIsSeenAsABox()
    {
        _layout.Arrange("\u05FF", TextStyle.Plain, 28, 1000);
        Assert.True(_layout.Size.X > 0);
    }

    [Fact]
    public void KernsPairsAndTintsByTags()
    {
        _layout.Arrange("AV", TextStyle.Plain, 100, float.PositiveInfinity);
        var face = Fonts.Get(TextStyle.Plain.Weight);
        Assert.True(_layout.Size.X < (face.AdvanceOf(face.GlyphOf('A')) + face.AdvanceOf(face.GlyphOf('V'))) * 100 - 1);

        _layout.Arrange("a<color=#00ff0080>b</color>", TextStyle.Plain, 100, float.PositiveInfinity);
        Assert.Equal([null, Color.Parse("#00ff0080")], _layout.Glyphs.Select(glyph => glyph.Color));
    }

    [Theory]
    [InlineData('ß', true)]
    [InlineData('Ж', true)]
    [InlineData('語', true)]
    [InlineData('한', true)]
    [InlineData(0x10FFFF, false)]
    public void KnowsWhatItCanShow(int character, bool expected) => Assert.Equal(expected, Fonts.Has(character));

    [Fact]
    public void ATextIsNotPiecedTogetherFromSeveralTypefaces() =>
        Assert.Single("風で手紙が飛ばされました。".Select(character => Fonts.FaceFor(character, FontWeight.Bold)).Distinct());

    [Fact]
    public void LayingOutAChangedNumberAllocatesNothing()
    {
        string[] numbers = ["12 345", "67 890", "10 000"];
        foreach (var number in numbers)
            _layout.Arrange(number, TextStyle.Plain, 40, 300);
        var before = GC.GetAllocatedBytesForCurrentThread();
        foreach (var number in numbers)
            _layout.Arrange(number, TextStyle.Plain, 40, 300);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
