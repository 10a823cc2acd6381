namespace Orvat.HollinOfUsko.Analytics;

/// <summary>As much of an exception as a report takes.</summary>
internal static class FaultText
{
    private const int PARAMETER_CAPACITY = 100;

    /// <summary>Paths often hold the name of whoever sits at the computer.</summary>
    private static readonly string Home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    public static string MessageOf(Exception exception)
    {
        var message = Home.Length > 1 ? exception.Message.Replace(Home, "~", StringComparison.Ordinal) : exception.Message;
        return message.Length > PARAMETER_CAPACITY ? message[..PARAMETER_CAPACITY] : message;
    }

    /// <summary>The end of the line says where it was.</summary>
    public static string PlaceOf(Exception exception)
    {
        var place = exception.StackTrace?.Split('\n')[0].Trim() ?? "empty";
        return place.Length > PARAMETER_CAPACITY ? place[^PARAMETER_CAPACITY..] : place;
    }
}
