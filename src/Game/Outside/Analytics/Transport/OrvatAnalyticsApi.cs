/*
 * Builds the requests that carry events to the collector and judges its answers. ToLine makes an
 * event into JSON, BatchToJson wraps such lines with the facts about the device, and CreateRequest
 * signs the batch and puts it into a POST.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Orvat.Framework.Analytics;
using Orvat.Framework.Http;
using Orvat.Framework.Platforms;

namespace Orvat.Analytics;

/// <summary>What goes to the collector, and how it knows that it came whole.</summary>
public sealed class OrvatAnalyticsApi(IOrvatAnalyticsConfig config, IDeviceId deviceId)
{
    /// <summary>The collector's answer to what it can't read, now or ever.</summary>
    public const int BadRequest = 400;

    private readonly string _device = deviceId.Value();

    /// <summary>
    /// A batch that can't be read counts as delivered, since sending it again would bring the same
    /// answer. So 204 and 400 are true, while 302, 404 and 500 are false.
    /// </summary>
    public static bool IsDataDelivered(int responseCode) => responseCode is (>= 200 and < 300) or BadRequest;

    public static string DescribeBadRequest(Guid batch) => $"Analytics BadRequest. Batch guid: {batch}";

    public static string ToLine(object record) => JsonConvert.SerializeObject(record, Formatting.None, AnalyticsUtils.DateConverter);

    /// <param name="lines">Each is an event as <see cref="ToLine"/> wrote it.</param>
    public string BatchToJson(Guid guid, IEnumerable<string> lines) => $$"""
        {"batch_guid":"{{guid}}","version":{{Quote(Device.ApplicationVersion)}},"device_type":{{Quote(RuntimeInformation.RuntimeIdentifier)}},"device":{{Quote(_device)}},"batch_data":[{{string.Join(',', lines)}}]}
        """;

    /// <summary>
    /// Gives 32 lowercase hex digits. LocalCollector compares them letter by letter, so the case
    /// matters.
    /// </summary>
    public static string MD5Hash(string text) =>
#pragma warning disable CA5351 // The collectors know no other, and nothing secret depends on it.
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
#pragma warning restore CA5351

    public HttpRequest CreateRequest(string batch)
    {
        var request = new HttpRequest(config.AnalyticsAddress, HttpMethod.Post);
        request.SetTimeouts(updateTimeout: 0, config.WebRequestTimeout);
        request.AddBody(batch, "application/json");
        // The hash covers exactly the text in the body, followed by the key. The receiver computes
        // it again from what arrived, so a change to either side's text or order gets the batch
        // refused.
        request.AddHeader("security", MD5Hash(batch + config.AnalyticsKey));
        if (config.UseHttpContinue)
            request.AddHeader("Expect", "100-continue");
        return request;
    }

    /// <summary>
    /// Adds the quotation marks and escapes what is inside, so a quote in a device's name can't
    /// break the batch.
    /// </summary>
    private static string Quote(string text) => JsonConvert.ToString(text);
}
