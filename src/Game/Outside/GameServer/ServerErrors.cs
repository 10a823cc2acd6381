using Nakama;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Orvat.DeveVudodad.Nakama.Impl;

internal static class ServerErrors
{
    /// <summary>A refusal says why in JSON. What stands before a server may answer with a page instead.</summary>
    public static ApiResponseException Read(int status, string text)
    {
        try
        {
            var answer = JObject.Parse(text);
            return new ApiResponseException(status, (string?)answer["message"] ?? text, (int?)answer["code"] ?? -1);
        }
        catch (JsonException)
        {
            return new ApiResponseException(status, text, -1);
        }
    }
}
