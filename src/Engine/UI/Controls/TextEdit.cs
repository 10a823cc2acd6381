using System.Globalization;

namespace Engine.UI;

/// <summary>A text with a caret, and what lies marked between it and its anchor. It stops only between whole characters.</summary>
internal sealed class TextEdit
{
    public string Value { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>Where the marking began.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Marked => Value[Start..End];

    public void Reset(string value)
    {
        Value = value;
        Caret = Anchor = value.Length;
    }

    public void MoveTo(int place, bool marks)
    {
        Caret = place;
        if (!marks)
            Anchor = place;
    }

    public void Mark(int from, int to) => (Anchor, Caret) = (from, to);

    /// <summary>Puts a text in place of what is marked.</summary>
    public void Insert(string text)
    {
        var at = Start + text.Length;
        Value = string.Concat(Value.AsSpan(0, Start), text, Value.AsSpan(End));
        Caret = Anchor = at;
    }

    /// <summary>Takes away what is marked, or else what lies between the caret and a place.</summary>
    public void EraseTo(int place)
    {
        if (Caret == Anchor)
            Caret = place;
        Insert("");
    }

    public int Next(int place) => place >= Value.Length ? place : place + StringInfo.GetNextTextElementLength(Value, place);

    public int Previous(int place)
    {
        var at = 0;
        while (Next(at) < place)
            at = Next(at);
        return at;
    }

    public int WordStart(int place)
    {
        while (place > 0 && !char.IsLetterOrDigit(Value[place - 1]))
            place--;
        while (place > 0 && char.IsLetterOrDigit(Value[place - 1]))
            place--;
        return place;
    }

    public int WordEnd(int place)
    {
        while (place < Value.Length && !char.IsLetterOrDigit(Value[place]))
            place++;
        while (place < Value.Length && char.IsLetterOrDigit(Value[place]))
            place++;
        return place;
    }
}
