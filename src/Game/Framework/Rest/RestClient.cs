/*
 * Builds a WebTransfer from a request, sends it and reads the outcome into a RestResponse. Execute
 * waits on the calling thread and ExecuteTaskAsync awaits, but both share Build, which fills in
 * the path, picks the form by method and sets the headers last. GET, DELETE and HEAD carry their
 * fields in the address, POST carries a form or a body, and PUT takes only the body.
 */
using System.Text;
using Orvat.Framework.Http;

namespace Orvat.Framework.Rest;

/// <summary>Turns requests with parameters into transfers from one server.</summary>
public sealed class RestClient(string baseUrl) : IRestClient
{
    public int Timeout { get; set; }

    /// <summary>For callers to see. Addresses begin with the text that the client was made with.</summary>
    public Uri BaseUrl { get; set; } = new(baseUrl);

    public string? UserAgent { get; set; }

    public IRestResponse Execute(IRestRequest request)
    {
        using var transfer = Build(request);
        transfer.SendAndWait();
        // The response reads all it needs in its constructor, before the using disposes the
        // transfer.
        return new RestResponse(transfer);
    }

    public async Task<IRestResponse> ExecuteTaskAsync(IRestRequest request, CancellationToken cancellation = default)
    {
        using var transfer = Build(request);
        await transfer.Send(cancellation);
        return new RestResponse(transfer);
    }

    private WebTransfer Build(IRestRequest request)
    {
        // The parts are joined as plain text, so the slash between them must come from one side. A
        // path "/users/{id}" with the segment id = 7 becomes "/users/7".
        var address = baseUrl + request.GetParameters(ParameterType.UrlSegment)
            .Aggregate(request.Path, (path, segment) => path.Replace($"{{{segment.Name}}}", $"{segment.Value}", StringComparison.Ordinal));
        var transfer = request.Method switch
        {
            Method.GET or Method.DELETE or Method.HEAD => new WebTransfer($"{request.Method}", WithQuery(address, Fields(request))),
            Method.POST => Post(address, request),
            Method.PUT => Put(address, request),
            var unknown => throw new ArgumentException($"Unknown web request method {unknown}"),
        };
        foreach (var header in request.GetParameters(ParameterType.HttpHeader))
            transfer.Headers[header.Name] = $"{header.Value}";
        return transfer;
    }

    private static WebTransfer Post(string address, IRestRequest request)
    {
        var transfer = WebTransfer.Form(address, Fields(request));
        // A body parameter takes the place of the form made from the fields, and its name becomes
        // the content type.
        if (Body(request) is { } body)
        {
            transfer.Body = Encoding.UTF8.GetBytes($"{body.Value}");
            transfer.ContentType = body.Name;
        }
        return transfer;
    }

    /// <summary>
    /// Bytes go out as they are, a stream is read whole, and anything else is sent as UTF-8 text.
    /// Without a body the text is empty, which gives zero bytes.
    /// </summary>
    private static WebTransfer Put(string address, IRestRequest request) => new("PUT", address)
    {
        Body = Body(request)?.Value switch
        {
            byte[] bytes => bytes,
            Stream stream => ReadAll(stream),
            var value => Encoding.UTF8.GetBytes($"{value}"),
        },
    };

    /// <summary>
    /// The cast to a nullable makes a missing body come out as null; without it FirstOrDefault
    /// would give an empty Parameter that looks like a real one.
    /// </summary>
    private static Parameter? Body(IRestRequest request) =>
        request.GetParameters(ParameterType.RequestBody).Select(body => (Parameter?)body).FirstOrDefault();

    /// <summary>
    /// Names must be unique across both types together, because ToDictionary throws on a repeated
    /// key.
    /// </summary>
    private static Dictionary<string, string> Fields(IRestRequest request) => request.Parameters
        .Where(parameter => parameter.Type is ParameterType.GetOrPost or ParameterType.QueryString)
        .ToDictionary(parameter => parameter.Name, parameter => $"{parameter.Value}");

    private static string WithQuery(string address, Dictionary<string, string> fields)
    {
        var query = new QueryParams(fields).ToString();
        // The query brings its own first character, which is dropped when the address already has
        // a question mark: "/a?x=1" and "?y=2" give "/a?x=1&y=2".
        return query.Length > 0 && address.Contains('?') ? $"{address}&{query[1..]}" : address + query;
    }

    private static byte[] ReadAll(Stream stream)
    {
        // The stream must know its length and stand at its beginning, since ReadExactly throws
        // when fewer bytes are left.
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
