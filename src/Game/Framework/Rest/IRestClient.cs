using System.Net;

namespace Orvat.Framework.Rest;

public interface IRestClient
{
    int Timeout { get; set; }

    Uri BaseUrl { get; set; }

    string? UserAgent { get; set; }

    /// <summary>Stops the calling thread until the transfer is over. Failures are in the response.</summary>
    IRestResponse Execute(IRestRequest request);

    /// <summary>Ends with a <see cref="WebTransferException"/> when no answer comes or the answer is an error.</summary>
    Task<IRestResponse> ExecuteTaskAsync(IRestRequest request, CancellationToken cancellation = default);
}

public interface IRestRequest
{
    string Path { get; }

    Method Method { get; set; }

    int Timeout { get; set; }

    List<Parameter> Parameters { get; }

    IEnumerable<Parameter> GetParameters(ParameterType type);

    /// <summary>Files are not sent: the request stays as it was.</summary>
    IRestRequest AddFile(string name, Action<Stream> writer, string fileName, string contentType);

    IRestRequest AddParameter(string name, object? value);

    IRestRequest AddParameter(string name, object? value, ParameterType type);

    IRestRequest AddHeader(string name, string value);

    IRestRequest AddQueryParameter(string name, string value);
}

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

public enum Method
{
    GET = 0,
    POST = 1,
    PUT = 2,
    DELETE = 3,
    HEAD = 4,
}
