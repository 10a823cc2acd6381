namespace Orvat.Framework;

/// <summary>How a service or server call ended. Calls between modules report failures this way instead of throwing.</summary>
public interface IResult
{
    bool Success { get; }

    bool Failure { get; }

    string Message { get; }

    /// <summary>Like that of HTTP; 0 when there is none.</summary>
    long StatusCode { get; }

    /// <summary>0 when there is none.</summary>
    long GrpcCode { get; }
}
