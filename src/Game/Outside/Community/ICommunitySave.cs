namespace Orvat.HollinOfUsko.Community;

/// <summary>Invitations to the game's channels. A channel takes part once it was added.</summary>
public interface ICommunitySave
{
    /// <summary>Priorities that have a cooldown; a copy.</summary>
    IReadOnlyList<int> ActivePrioritiesCooldown { get; }

    void AddNewData(int channelId);

    /// <summary>How often the player was invited without having asked.</summary>
    int GetNumberOForceImpression(int channelId);

    void SetNumberOfForceImpression(int channelId, int value);

    void AddNumberOfForceImpression(int channelId);

    /// <summary>Won levels until the next invitation. It is over at 0 and below.</summary>
    bool TryGetPriorityCooldown(int priority, out int cooldown);

    void ProgressPriorityCooldown(int priority);

    void SetPriorityCooldown(int priority, int value);

    bool IsSubscriptionCompleted(int channelId);

    void SetSubscriptionState(int channelId, bool value);

    void DeactivateCooldown(int priority);
}
