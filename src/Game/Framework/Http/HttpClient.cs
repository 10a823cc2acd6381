using System.Text.RegularExpressions;

namespace Orvat.Framework.Http;

/// <summary>Makes requests to one server, each with the same headers and parameters.</summary>
public partial class HttpClient(
    string url,
    Dictionary<string, string>? defaultHeaders = null,
    Dictionary<string, string>? defaultParams = null)
{
    private const int DomainGroup = 3;

    public Dictionary<string, string> DefaultRequestHeaders { get; } = defaultHeaders ?? [];

    public Dictionary<string, string> DefaultRequestParams { get; } = defaultParams ?? [];

    public Uri BaseUrl { get; } = new UriBuilder(url).Uri;

    /// <summary>Whether its requests log what they send and receive.</summary>
    protected bool IsDebug { get; init; }

    [GeneratedRegex(@"^(https:\/\/|http:\/\/)(www\.)?([a-z0-9-_]+\.[a-z]+)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex DomainRegex { get; }

    /// <summary>The first two parts of the address's host; the address itself if it has none.</summary>
    public static string DomainName(string url) =>
        DomainRegex.Match(url) is { Success: true } match ? match.Groups[DomainGroup].Value : url;

    public HttpRequest GetRequest(HttpMethod method, string endpoint) =>
        WithDefaults(new HttpRequest(AddressOf(endpoint), method, IsDebug));

    /// <summary>Posts the fields of a form.</summary>
    public HttpRequest GetRequest(string endpoint, Dictionary<string, string> formFields) =>
        WithDefaults(new HttpRequest(AddressOf(endpoint), formFields, IsDebug));

    private string AddressOf(string endpoint) => new Uri(BaseUrl, endpoint).AbsoluteUri;

    private HttpRequest WithDefaults(HttpRequest request)
    {
        request.AddHeaders(DefaultRequestHeaders);
        request.AddQueryParams(DefaultRequestParams);
        return request;
    }
}
