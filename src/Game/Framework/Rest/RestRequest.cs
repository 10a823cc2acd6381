/*
 * Gathers the parts of a request in one list, in the order they were added. The header, query and
 * untyped methods all end in the AddParameter that takes a type, and return the request itself for
 * chaining. RestClient later picks the parts out by type.
 */
namespace Orvat.Framework.Rest;

public sealed class RestRequest(string path, Method method) : IRestRequest
{
    public string Path { get; } = path;

    public Method Method { get; set; } = method;

    public int Timeout { get; set; }

    public List<Parameter> Parameters { get; } = [];

    /// <summary>
    /// Filters the live list only when enumerated, so parameters added after the call still appear,
    /// and adding one during the enumeration throws.
    /// </summary>
    public IEnumerable<Parameter> GetParameters(ParameterType type) => Parameters.Where(parameter => parameter.Type == type);

    public IRestRequest AddFile(string name, Action<Stream> writer, string fileName, string contentType) => this;

    public IRestRequest AddParameter(string name, object? value) => AddParameter(name, value, ParameterType.GetOrPost);

    public IRestRequest AddParameter(string name, object? value, ParameterType type)
    {
        Parameters.Add(new Parameter(name, value, type));
        return this;
    }

    public IRestRequest AddHeader(string name, string value) => AddParameter(name, value, ParameterType.HttpHeader);

    public IRestRequest AddQueryParameter(string name, string value) => AddParameter(name, value, ParameterType.QueryString);
}
