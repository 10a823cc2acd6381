/*
 * Keeps a saved cooldown for each priority and decides from them which page is due. Won levels
 * lower the cooldowns, FindDue only looks for the first page whose cooldown is over, and
 * ProcessForceImpression must be called for each invitation shown, as it counts it and starts the
 * next cooldowns.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Community.Impl;

/// <summary>
/// Counts the levels until the next invitation. Pages wait by their place among those that still take part, not by themselves: the next one moves up when one is done.
/// </summary>
public sealed class CommunityPromoCooldownSystem(
    CommunitySettings settings, ISaveStateProvider saveStateProvider, ICommunityModule communityModule, IMatch3Module match3Module) : IInitializable, IDisposable
{
    private ICommunitySave Save => saveStateProvider.GetSave().CommunitySave;

    /// <summary>
    /// The index in this array is the priority. It is built anew at each read, so priorities shift
    /// as soon as a page drops out.
    /// </summary>
    private ICommunityPromoChannel[] Participants => [.. communityModule.CommunityPromoChannels.Where(channel => channel.NeedParticipateInPriorityQueue())];

    public void Initialize()
    {
        if (communityModule.CommunityPromoChannels.Count == 0)
            return;
        // A cooldown of 0 is already over, so the first page is due at once. One from an earlier
        // run is kept.
        if (Participants.Length > 0 && !Save.TryGetPriorityCooldown(0, out _))
            Save.SetPriorityCooldown(0, 0);
        match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
    }

    public void Dispose() => match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;

    /// <summary>The page to invite to now, if any.</summary>
    public ICommunityPromoChannel? FindDue() =>
        Participants.Where((channel, priority) => Save.TryGetPriorityCooldown(priority, out var cooldown) && cooldown <= 0 && channel.NeedAddStoryPointEvent()).FirstOrDefault();

    /// <summary>The player is being invited without having asked.</summary>
    public void ProcessForceImpression(ICommunityPromoChannel channel)
    {
        // Taken before the count is raised, because the last invitation removes the page from the
        // participants.
        var participants = Participants;
        var priority = Array.IndexOf(participants, channel);
        var isLast = Save.GetNumberOForceImpression(channel.Id) + 1 == channel.MaxForceImpression;
        Save.AddNumberOfForceImpression(channel.Id);
        if (priority < 0)
            return;
        Save.DeactivateCooldown(priority);
        // With the default 15 and 30, an invitation to the first page sets 15 for priority 0 and
        // 30 for priority 1. If it was that page's last, the next page moves up to 0 and waits 30
        // there.
        if (priority == 0)
            Save.SetPriorityCooldown(0, isLast ? settings.LowPriorityCooldown : settings.FirstPriorityCooldown);
        // After the first page's last invitation the next page already has its cooldown at
        // priority 0, so none is set for 1.
        if (!(priority == 0 && isLast) && priority + 1 < participants.Length)
            Save.SetPriorityCooldown(priority + 1, settings.LowPriorityCooldown);
    }

    private void OnAllTargetsIsReached(ILevelSession session)
    {
        if (saveStateProvider.SideCharacterQuestsSave.IsSideCharacterQuestPlaying)
            return;
        // The list is a copy, so cooldowns can be removed inside the loop.
        foreach (var priority in Save.ActivePrioritiesCooldown)
        {
            Save.ProgressPriorityCooldown(priority);
            if (priority >= Participants.Length)
                Save.DeactivateCooldown(priority);
        }
    }
}
