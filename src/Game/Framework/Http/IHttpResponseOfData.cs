namespace Orvat.Framework.Http;

public interface IHttpResponse<out T> : IHttpResponse
{
    T? Data { get; }
}
