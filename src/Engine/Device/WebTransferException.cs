namespace Engine;

/// <summary>A transfer that got no answer, or one that is an error.</summary>
public sealed class WebTransferException(string message, int responseCode) : Exception(message)
{
    /// <summary>0 when no answer came.</summary>
    public int ResponseCode { get; } = responseCode;
}
