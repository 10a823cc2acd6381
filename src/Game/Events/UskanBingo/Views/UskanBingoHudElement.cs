using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

namespace Orvat.HollinOfUsko.UskanBingo;

public sealed class UskanBingoHudElement : TokenEventHudElement;

/// <summary>Calls the player when there are enough tokens for the whole card.</summary>
public sealed class UskanBingoNotifier : LiveOpsActionsNotifier
{
    [Inject] private IUskanBingo _uskanBingo = null!;

    protected override bool IsImportantNotification(BaseLiveOpsAction action) =>
        base.IsImportantNotification(action)
        || !_uskanBingo.IsEventFinished && _uskanBingo.TokensCount - _uskanBingo.TokensToReplenishCount >= _uskanBingo.GetUncollectedTilesCount();
}
