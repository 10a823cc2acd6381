using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Community;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class CommunitySave : ICommunitySave, ISavesPart
{
    public IReadOnlyList<int> ActivePrioritiesCooldown => [.. PrioritiesCooldown.Keys];

    public void AddNewData(int channelId) => ChannelsData.GetAndAdd(channelId);

    public int GetNumberOForceImpression(int channelId) => ChannelsData.GetValueOrDefault(channelId)?.NumberOfForceImpression ?? 0;

    public void SetNumberOfForceImpression(int channelId, int value)
    {
        if (ChannelsData.TryGetValue(channelId, out var channel))
            channel.NumberOfForceImpression = value;
    }

    public void AddNumberOfForceImpression(int channelId) =>
        SetNumberOfForceImpression(channelId, GetNumberOForceImpression(channelId) + 1);

    public bool TryGetPriorityCooldown(int priority, out int cooldown) => PrioritiesCooldown.TryGetValue(priority, out cooldown);

    public void ProgressPriorityCooldown(int priority)
    {
        if (TryGetPriorityCooldown(priority, out var cooldown))
            SetPriorityCooldown(priority, cooldown - 1);
    }

    public void SetPriorityCooldown(int priority, int value) => PrioritiesCooldown[priority] = value;

    public bool IsSubscriptionCompleted(int channelId) => ChannelsData.GetValueOrDefault(channelId) is { IsSubscriptionCompleted: true };

    public void SetSubscriptionState(int channelId, bool value)
    {
        if (ChannelsData.TryGetValue(channelId, out var channel))
            channel.IsSubscriptionCompleted = value;
    }

    public void DeactivateCooldown(int priority) => PrioritiesCooldown.Remove(priority);
}
