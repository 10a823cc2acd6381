using System.IO.Compression;
using Google.Protobuf;

namespace Orvat.Framework.Http;

/// <summary>Send and read in one go.</summary>
public static class ProcessingExtensions
{
    public static async Task<HttpResponse> ProcessAsText(this HttpRequest request)
    {
        await request.Send();
        return request.GetText();
    }

    public static async Task<HttpResponse<T>> ProcessAsText<T>(this HttpRequest request) where T : IMessage, new()
    {
        await request.Send();
        return request.GetText<T>();
    }

    public static async Task<HttpResponse<byte[]>> ProcessAsBytes(this HttpRequest request)
    {
        await request.Send();
        return request.GetBytes();
    }

    public static async Task<HttpResponse<ZipArchive>> ProcessAsAssetBundle(
        this HttpRequest request, IProgress<float>? progress = null, CancellationToken cancellation = default)
    {
        await request.Send(progress, cancellation);
        return request.GetAssetBundle();
    }
}
