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
