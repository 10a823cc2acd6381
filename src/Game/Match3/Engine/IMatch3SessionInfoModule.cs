using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Holds the state of the level being played.</summary>
public interface IMatch3SessionInfoModule
{
    event Action<SessionInfo?> OnSessionInfoChanged;

    event Action OnSessionInfoBaking;

    SessionInfo? CurrentSessionInfo { get; set; }

    /// <summary>Replaces the current info and bakes it.</summary>
    void SetSessionInfo(SessionInfo sessionInfo);

    void ResetSessionInfo();

    /// <summary>Raises OnSessionInfoBaking, as the last step of baking.</summary>
    void OnSessionInfoBakingExecutor();

    int GetCurrentSessionCountTargetCounters();
}
