using Orvat.HollinOfUsko.Saves;
using RemoteValues = Orvat.HollinOfUsko.FeatureToggle.IFirebaseRemoteConfigProvider;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Allows any name: the feature knows which of its configurations has it.</summary>
public abstract class OpenFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves, string key, params string[] offered)
    : VariantFeatureToggleItem(remote, saves, key, "default", offered)
{
    protected sealed override bool IsAllowed(string value) => !string.IsNullOrWhiteSpace(value);

    protected sealed override void Complain(string value) => LogInvalid(GetType().Name, $"'{value}'");
}

public sealed class Match3LevelsPoolFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves) : OpenFeatureToggleItem(remote, saves, "m3_levels_pool");

public sealed class Match3LevelsBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves) : OpenFeatureToggleItem(remote, saves, "m3_levels_balance");

public sealed class ChaptersBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "chapters_balance", "default");

public sealed class JuuskoBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "juusko_balance", "default");

public sealed class ArcheryArenaBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "archery_arena_balance", "default");

public sealed class DailyTournamentBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "daily_tournament_balance", "default");

public sealed class CascadeBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "cascades_balance", "default");

public sealed class UskanBingoBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "uskan_bingo_balance", "default");

public sealed class UskanCupBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "uskan_cup_balance", "default");

public sealed class StarsChallengeBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "stars_challenge_balance", "default");

public sealed class PuppetShowBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "puppet_show_balance", "default");

public sealed class HotOffersBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "hot_offers_balance", "default");

public sealed class QuestStreakBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "quest_streak_balance", "default");

public sealed class DailyRewardBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "daily_reward_balance", "default", "test");

public sealed class LiveOpsBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "live_ops_balance", "default", "test", "feature_test");

public sealed class LavaQuestBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "lava_quest_balance", "default", "test");

public sealed class SettlementRewardsBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "settlement_rewards_balance", "default", "test");

public sealed class MergeBalanceFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "merge_balance", "default", "test");

public sealed class ContentScalingFeatureToggleItem(RemoteValues remote, ISaveStateProvider saves)
    : OpenFeatureToggleItem(remote, saves, "content_scaling_config", "default", "test"), IContentScalingFeatureToggleItem
{
    public string ConfigKey => Variant;

    public override IEnumerable<string> GetAnalyticsTags() => [$"CSC_{ConfigKey}"];

    protected override string Normalize(string value) => base.Normalize(value.Trim());
}
