using System.Net;
using System.Security.Authentication;

namespace Orvat.Framework.Http;

public static class ErrorHandlingExtensions
{
    /// <summary>Runs the action for the response's error, or throws where there is none for it.</summary>
    public static void ErrorHandling(this IHttpResponse response, IReadOnlyDictionary<HttpStatusCode, Action>? suitableActions = null)
    {
        if (!response.IsError)
            return;
        if (suitableActions?.GetValueOrDefault(response.StatusCode) is { } action)
        {
            action();
            return;
        }
        var message = $"{response.StatusCode} {response.ErrorMessage} {response.Content}";
        throw (int)response.StatusCode switch
        {
            401 => new AuthenticationException(message),
            >= 500 and <= 505 => new ServerException(message),
            _ => new HttpRequestException(message, inner: null, response.StatusCode),
        };
    }
}
