namespace Orvat.Framework;

public static class MathExtension
{
    /// <summary>The product as a round number: a multiple of 10 to the given power. Halves go to the even one.</summary>
    public static double RoundWholeNumber(int a, int b, int digitalNumber)
    {
        var step = Math.Pow(10, digitalNumber);
        return Math.Round((long)a * b / step) * step;
    }
}
