using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>Until the next run may begin.</summary>
public sealed class LavaQuestCooldownTimer : ShownTimer
{
    public void SetCooldownTime(TimeSpan? left) => Show(left);
}
