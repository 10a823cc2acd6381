using Orvat.Framework;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Decides who is offered what for ads.</summary>
public interface IAdsTargeting : IModule;

/// <summary>Finds the group of players that this one belongs to now.</summary>
public interface IAdsTargetingService
{
    ITargetingGroupConfig? GetCurrentGroupConfig();

    IReadOnlyList<ITargetingGroupConfig> GetAllGroups();

    /// <summary>For testers; an empty id takes it back.</summary>
    void SetCheatCohortOverride(string? groupId);
}

public interface ITargetingGroupConfig
{
    string GroupId { get; }

    ITargetingGroupCriteria Criteria { get; }

    /// <summary>The names of what its players are offered.</summary>
    IReadOnlyList<string> AdFeatures { get; }
}

/// <summary>What players have paid, in dollars. Without any of the three it is for those who never paid.</summary>
public interface ITargetingGroupCriteria
{
    double? MinCheckAmount { get; }

    /// <summary>This is too much already.</summary>
    double? MaxCheckAmount { get; }

    /// <summary>At least so many.</summary>
    int? DaysSinceLastPurchase { get; }
}

public interface ICriteriaChecker
{
    bool Matches(ITargetingGroupCriteria criteria);
}

/// <summary>Tells when a player may belong to another group.</summary>
public interface ICohortChangeHandler
{
    event Action? OnCohortChanged;

    void Initialize();

    void Dispose();
}

public interface ICheatsAdsTargeting
{
    IReadOnlyList<string> GetCohortIds();

    string? GetCurrentCohortId();

    void SetCohortForCheat(string id);

    void ClearCohortCheatOverride();

    /// <summary>With whether each is offered.</summary>
    IReadOnlyList<(string Name, bool IsActive)> GetFeatures();

    void DisableFeature(string name);

    void EnableFeature(string name);
}
