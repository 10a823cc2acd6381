using System.Net;

namespace Orvat.Framework.Rest;

public interface IRestResponse
{
    string Content { get; }

    /// <summary>0 when no answer came.</summary>
    HttpStatusCode StatusCode { get; }

    byte[] RawBytes { get; }

    IReadOnlyList<Parameter> Headers { get; }

    /// <summary>None on success.</summary>
    string? ErrorMessage { get; }
}
