using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvat.Framework;
using Orvat.Framework.Http;
using HttpClient = Orvat.Framework.Http.HttpClient;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Sends letters to a desk on the web, without a login. It answers by mail, so none can be read here.</summary>
public sealed class WebHelpDesk(IZendeskConfig config) : IHelpDesk
{
    private const string Tag = "#WebHelpDesk#";
    private const int TimesForAnArchive = 12;

    private readonly HttpClient _client = new(config.Address);

    public string? Host => _client.BaseUrl.Host;

    public IReadOnlyList<SentLetter> Letters => [];

    public async Task<Result<string>> Send(Letter letter, CancellationToken cancellation = default)
    {
        var upload = letter.Archive is null ? null : await Upload(letter.Archive, cancellation);
        var fields = letter.Details.Fields.Zip(config.FieldIds, (value, id) => new JObject { ["id"] = id, ["value"] = value }).ToArray();
        var text = new StringBuilder(letter.Text);
        // What has no field of its own must be read somewhere, and without a login the desk takes no tags.
        if (fields.Length == 0)
            text.Append("\n\n").Append(letter.Details.Description);
        text.Append("\n\n").AppendJoin(' ', letter.Tags);
        var request = new JObject
        {
            ["subject"] = letter.Subject,
            ["comment"] = new JObject { ["body"] = $"{text}", ["uploads"] = upload is null ? new JArray() : new JArray(upload) },
            ["custom_fields"] = new JArray(fields),
            ["requester"] = new JObject { ["name"] = letter.Email, ["email"] = letter.Email },
        };
        using var post = Post("api/v2/requests.json", "application/json", Encoding.UTF8.GetBytes(new JObject { ["request"] = request }.ToString(Formatting.None)));
        return await post.TrySend(cancellation)
            ? new SuccessResult<string>(ReadText(post.Request, "request.id") ?? "")
            : new ErrorResult<string>(GetErrorMessage(post.Request), post.Request.ResponseCode, 0);
    }

    /// <summary>Who wrote the letter is only known to those who sign in there.</summary>
    public Task<Result> AddComment(string letterId, string text, CancellationToken cancellation = default) =>
        Task.FromResult<Result>(new ErrorResult("The desk takes comments by mail only", 403, 0));

    public void MarkRead(string letterId)
    {
    }

    /// <summary>Four lines for the log and for support.</summary>
    private static string GetErrorMessage(WebTransfer transfer) =>
        $"IsAuthError: {transfer.ResponseCode == 401}\nStatus: {(transfer.ResponseCode == 0 ? "" : transfer.ResponseCode)}\nReason: {transfer.Error}\nResponseBody: {transfer.Text}\n";

    private static string? ReadText(WebTransfer transfer, string path)
    {
        try
        {
            return (string?)JObject.Parse(transfer.Text).SelectToken(path);
        }
        catch (JsonException exception)
        {
            Log.Warning($"{Tag} The desk's answer can't be read: {exception.Message}");
            return null;
        }
    }

    private HttpRequest Post(string path, string type, byte[] body)
    {
        var post = _client.GetRequest(HttpMethod.Post, path);
        post.SetTimeouts(updateTimeout: 0, config.Timeout);
        post.AddBody(body, type);
        return post;
    }

    /// <summary>Some desks take nothing but words from those whom they don't know. The letter goes all the same.</summary>
    private async Task<string?> Upload(byte[] archive, CancellationToken cancellation)
    {
        using var post = Post("api/v2/uploads.json", "application/zip", archive);
        // A slow line needs longer for a whole game than for a few words.
        post.SetTimeouts(updateTimeout: 0, config.Timeout * TimesForAnArchive);
        post.AddQueryParam("filename", LetterArchive.FileName, shouldUpdateRequestUrl: true);
        if (await post.TrySend(cancellation))
            return ReadText(post.Request, "upload.token");
        Log.Warning($"{Tag} The desk refuses the archive: {post.Request.Error}");
        return null;
    }
}
