using Orvat.Analytics;
using Orvat.Framework;

namespace Orvat.Analytics
{
    /// <summary>How our own collector is reached, and with how much patience. All times are seconds.</summary>
    public interface IOrvatAnalyticsConfig
    {
        string AnalyticsAddress { get; }

        /// <summary>Proves that a batch comes from this game. It is never sent itself.</summary>
        string AnalyticsKey { get; }

        /// <summary>The most events that are sent at once.</summary>
        int BatchCapacity { get; }

        int WebRequestTimeout { get; }

        /// <summary>Between two batches.</summary>
        float Timeout { get; }

        /// <summary>Until the next batch, where an event is urgent.</summary>
        float ForceTimeout { get; }

        /// <summary>Events in a file.</summary>
        int ChunkSize { get; }

        /// <summary>Files that may wait.</summary>
        int ChunkCapacity { get; }

        /// <summary>After an error of the collector. It doubles with each further one.</summary>
        float Cooldown { get; }

        /// <summary>Whether the server is asked before it gets a batch.</summary>
        bool UseHttpContinue { get; }

        /// <summary>Whether a batch without an answer is halved.</summary>
        bool IsSendFromStack { get; }

        bool IsLogEvents { get; }

        string AnalyticsCachePath { get; }
    }
}

namespace Orvat.HollinOfUsko.RemoteConfigs
{
    /// <summary>What nobody has set has a sensible value.</summary>
    public sealed partial class OrvatAnalyticsConfig : IOrvatAnalyticsConfig
    {
        /// <summary>Where events wait for the network.</summary>
        public static string UsualCachePath => Path.Combine(OrvatDataPath.PersistentDataPath, "analytics");

        public string CachePath { get; init; } = UsualCachePath;

        int IOrvatAnalyticsConfig.BatchCapacity => BatchCapacity > 0 ? BatchCapacity : 50;

        int IOrvatAnalyticsConfig.WebRequestTimeout => WebRequestTimeout > 0 ? WebRequestTimeout : 15;

        float IOrvatAnalyticsConfig.Timeout => Timeout > 0 ? Timeout : 30;

        float IOrvatAnalyticsConfig.ForceTimeout => ForceTimeout > 0 ? ForceTimeout : 3;

        int IOrvatAnalyticsConfig.ChunkSize => ChunkSize > 0 ? ChunkSize : 200;

        int IOrvatAnalyticsConfig.ChunkCapacity => ChunkCapacity > 1 ? ChunkCapacity : 20;

        float IOrvatAnalyticsConfig.Cooldown => Cooldown > 0 ? Cooldown : 10;

        bool IOrvatAnalyticsConfig.UseHttpContinue => UseHttpContinue == true;

        bool IOrvatAnalyticsConfig.IsSendFromStack => IsSendFromStack == true;

        bool IOrvatAnalyticsConfig.IsLogEvents => IsLogEvents == true;

        string IOrvatAnalyticsConfig.AnalyticsCachePath => CachePath;
    }
}
