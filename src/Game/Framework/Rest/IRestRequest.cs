/*
 * Describes one request as a path, a method and a list of typed parameters, whose type decides
 * where each goes.
 */
namespace Orvat.Framework.Rest;

public interface IRestRequest
{
    string Path { get; }

    Method Method { get; set; }

    int Timeout { get; set; }

    List<Parameter> Parameters { get; }

    IEnumerable<Parameter> GetParameters(ParameterType type);

    /// <summary>Files are not sent: the request stays as it was.</summary>
    IRestRequest AddFile(string name, Action<Stream> writer, string fileName, string contentType);

    /// <summary>
    /// RestRequest gives such a parameter the type GetOrPost.
    /// </summary>
    IRestRequest AddParameter(string name, object? value);

    IRestRequest AddParameter(string name, object? value, ParameterType type);

    IRestRequest AddHeader(string name, string value);

    IRestRequest AddQueryParameter(string name, string value);
}
