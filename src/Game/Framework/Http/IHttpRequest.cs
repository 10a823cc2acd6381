namespace Orvat.Framework.Http;

public interface IHttpRequest;
